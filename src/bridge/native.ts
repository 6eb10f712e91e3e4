/*
 * Gathers the bridge's classes, functions and settings in one object.
 */
import { AndroidNative } from './AndroidNative'
import { DefaultNative } from './DefaultNative'
import { nativeCallJS, nativeCallJSB64 } from './entryPoints'
import { IOSNative } from './IOSNative'
import { useLocalStorage } from './localData'
import { NativeAPI } from './NativeAPI'
import { getUrlParam, page } from './page'
import { SimuNativeHandler } from './SimuNativeHandler'
import { WebNative } from './WebNative'

/**
 * `Object.assign` writes into `page` and returns it, so a `nativeVersion` set on `native` is the
 * one the bridges read.
 */
export const native = Object.assign(page, {
  getUrlParam,
  useLocalStorage,
  nativeCallJS,
  nativeCallJSB64,
  DefaultNative,
  SimuNativeHandler,
  AndroidNative,
  IOSNative,
  WebNative,
  NativeAPI,
})
