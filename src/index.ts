// In this order: each part needs the ones before it as soon as it runs.
import './compat'
import './orientation'
import './framework'
import './app'
