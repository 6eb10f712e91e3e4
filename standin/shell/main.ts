/*
 * Loads the modules that answer messages, then starts the app.
 */
import { startApp } from './app'
import './appLog'
import './cross'
import './handshake'
import './lifecycle'
import './localData'
import './pages'
import './requests'

startApp()
