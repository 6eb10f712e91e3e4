import { expect, test } from 'vitest'

class Base {
  constructor() {
    this.build()
  }
  protected build(): void {}
}

class Page extends Base {
  count!: number
  protected override build(): void {
    this.count = 3
  }
}

// pages declare fields that the base constructor has filled already
test('a field without a first value keeps what the base constructor set', () => {
  expect(new Page().count).toBe(3)
})
