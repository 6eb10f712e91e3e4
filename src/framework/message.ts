/** Why a message "action_failed" was sent. */
export enum E_ERROR_CODE {
  SUCCESS = 0,
  MANTLE_INIT_FAILED = 10,
  OPEN_UI_FAILED = 100,
}

/** What script UI and shell tell each other. H52NT goes to the shell, NT2H5 comes from it. */
export const message = {
  H52NT_LOG: 'action_log',
  H52NT_FAILED: 'action_failed',
  /** Asks with `returnToMain`; the answer has the same name. */
  NT2H5_SHUTDOWN_UI: 'action_shutdown_h5_ui',
  H52NT_SHOUDOWN_UI_SUC: 'action_shutdown_h5_ui',
  NT2H5_HIDE_UI: 'action_hide_ui',
  H52NT_HIDE_UI_SUCCESS: 'action_hide_ui_success',
  NT2H5_SHOW_UI: 'action_show_ui',
  H52NT_SHOW_UI_SUCCESS: 'action_show_ui_success',
  H52NT_PAGE_PREPARED: 'action_page_prepared',
  NT2H5_OPEN_VIEW: 'action_open_view',
  H52NT_OPEN_VIEW_SUCCESS: 'action_open_view_success',
  /** A screen of the shell has closed. */
  NT2H5_FLUSH_TOP_UI: 'action_flush_top_ui',
  H52NT_FLUSH_TOP_UI_SUCCESS: 'action_flush_top_ui_success',
  NT2H5_RETURN_TO_MAIN: 'action_return_to_main',
  H52NT_RETURN_TO_MAIN_SUCCESS: 'action_return_to_main_success',
  EVENT_COOKIE_OUTDATA: 'event_cookie_outdata',
  EVENT_NETWORK_ERROR: 'event_network_error',
} as const
