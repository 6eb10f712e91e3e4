/**
 * Holds the constants and switches that other code reads at run time: `debug` looks at `LOG_DEBUG`
 * on each call, so a change works at once.
 */
enum E_OS {
  H5,
  IOS,
  ANDROID,
  PC,
}

enum E_ORRA_VERSION_MAJOR {
  V1,
  V2,
}

/** Constants and switches of the whole SDK. */
export const norvane = {
  E_OS,
  E_ORRA_VERSION_MAJOR,
  SDK_VERSION: '2.0.0',
  ENV_OS: E_OS.H5 as E_OS,
  ORRA_VERSION_MAJOR: E_ORRA_VERSION_MAJOR.V1 as E_ORRA_VERSION_MAJOR,
  LOG_DEBUG: true,
  LOG_ERROR: true,
  LOG_WARN: true,
  LOG_INFO: true,
  LOG_SDK: true,
  IS_CHECK_DISPOSE: false,
  IS_CHECK_PAGE_TEXUTRE_LEAK: false,
}
