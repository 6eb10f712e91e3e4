/*
 * Sets its type and turns local storage off before the inherited init runs.
 */
import { DefaultNative } from './DefaultNative'

export class AndroidNative extends DefaultNative {
  protected override init(className = 'com.qexa.js.JSCommonAPI'): void {
    this.type = 'AndroidNative'
    this.useLocalStorage = false
    super.init(className)
  }
}
