import { DefaultNative } from './DefaultNative'

export class IOSNative extends DefaultNative {
  protected override init(): void {
    this.type = 'IOSNative'
    this.useLocalStorage = false
    // on iOS a method that takes an argument has a colon in its name
    DefaultNative.ACT_SEND_DATA = 'quiboMsgOrra:'
    DefaultNative.ACT_ON_DATA = 'quiboMsgNative:'
    super.init('ZBOrraBridge')
  }
}
