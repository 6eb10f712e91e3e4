/** One link of a list. */
export class CListItem<T = unknown> {
  private mPrev?: CListItem<T>
  private mNext?: CListItem<T>

  constructor(private readonly mValue?: T) {}

  value(): T | undefined {
    return this.mValue
  }
  prev(): CListItem<T> {
    return this.mPrev ?? (END_ITEM as CListItem<T>)
  }
  next(): CListItem<T> {
    return this.mNext ?? (END_ITEM as CListItem<T>)
  }
  setPrev(item: CListItem<T>): void {
    this.mPrev = item
  }
  setNext(item: CListItem<T>): void {
    this.mNext = item
  }
}

/** Stands for no item, in every list. */
export const END_ITEM: CListItem = new CListItem()

const end = <T>() => END_ITEM as CListItem<T>

/** A place in a list, which stays good while other items come and go. */
abstract class Place<T> {
  private mInited = false

  constructor(protected mIterator: CListItem<T>) {}

  /** The first call only tells whether there is an item. */
  next(): boolean {
    if (this.mInited && this.mIterator !== END_ITEM) this.mIterator = this.neighbour()
    this.mInited = true
    return this.mIterator !== END_ITEM
  }
  value(): T | undefined {
    return this.mIterator.value()
  }
  listItem(): CListItem<T> {
    return this.mIterator
  }
  started(): this {
    this.mInited = true
    return this
  }
  protected abstract neighbour(): CListItem<T>
}

export class CIterator<T = unknown> extends Place<T> {
  protected neighbour(): CListItem<T> {
    return this.mIterator.next()
  }
}

export class CReverseIterator<T = unknown> extends Place<T> {
  protected neighbour(): CListItem<T> {
    return this.mIterator.prev()
  }
}

/** A doubly linked list: inserting and removing at an iterator takes constant time. */
export class CList<T = unknown> {
  private mHeader = end<T>()
  private mTail = end<T>()
  private mSize = 0

  push_front(value: T): CIterator<T> {
    return new CIterator(this.link(end(), value, this.mHeader))
  }
  push_back(value: T): CIterator<T> {
    return new CIterator(this.link(this.mTail, value, end()))
  }
  pop_front(): T | undefined {
    return this.unlink(this.mHeader)
  }
  pop_back(): T | undefined {
    return this.unlink(this.mTail)
  }
  front(): T | undefined {
    return this.mHeader.value()
  }
  back(): T | undefined {
    return this.mTail.value()
  }
  size(): number {
    return this.mSize
  }
  empty(): boolean {
    return this.mSize === 0
  }

  /** Inserts after the first item that holds `prev`. */
  insert(prev: T, value: T): void {
    const item = this.find(prev)
    if (item !== END_ITEM) this.link(item, value, item.next())
  }
  remove(value: T): void {
    this.unlink(this.find(value))
  }
  has(value: T): boolean {
    return this.find(value) !== END_ITEM
  }
  clear(): void {
    while (!this.empty()) this.unlink(this.mHeader)
  }

  iterator(): CIterator<T> {
    return new CIterator(this.mHeader)
  }
  reverse_iterator(): CReverseIterator<T> {
    return new CReverseIterator(this.mTail)
  }

  /** An iterator past the end inserts at the head. */
  insert_by_iterator(it: CIterator<T>, value: T): CIterator<T> {
    const item = it.listItem()
    return new CIterator(this.link(item, value, item === END_ITEM ? this.mHeader : item.next())).started()
  }
  remove_by_iterator(it: CIterator<T>): CIterator<T> {
    const item = it.listItem()
    const next = item === END_ITEM ? item : item.next()
    this.unlink(item)
    return new CIterator(next).started()
  }
  /** An iterator past the end inserts at the tail. */
  insert_by_reverse_iterator(it: CReverseIterator<T>, value: T): CReverseIterator<T> {
    const item = it.listItem()
    return new CReverseIterator(this.link(item === END_ITEM ? this.mTail : item.prev(), value, item)).started()
  }
  remove_by_reverse_iterator(it: CReverseIterator<T>): CReverseIterator<T> {
    const item = it.listItem()
    const prev = item === END_ITEM ? item : item.prev()
    this.unlink(item)
    return new CReverseIterator(prev).started()
  }

  private find(value: T): CListItem<T> {
    let item = this.mHeader
    while (item !== END_ITEM && item.value() !== value) item = item.next()
    return item
  }

  private link(prev: CListItem<T>, value: T, next: CListItem<T>): CListItem<T> {
    const item = new CListItem(value)
    item.setPrev(prev)
    item.setNext(next)
    this.join(prev, item)
    this.join(item, next)
    this.mSize++
    return item
  }

  private unlink(item: CListItem<T>): T | undefined {
    if (item === END_ITEM) return undefined
    this.join(item.prev(), item.next())
    item.setPrev(end())
    item.setNext(end())
    this.mSize--
    return item.value()
  }

  /** Makes two items neighbours. Beside `END_ITEM` an item is the list's first or last. */
  private join(prev: CListItem<T>, next: CListItem<T>): void {
    if (prev === END_ITEM) this.mHeader = next
    else prev.setNext(next)
    if (next === END_ITEM) this.mTail = prev
    else next.setPrev(prev)
  }
}
