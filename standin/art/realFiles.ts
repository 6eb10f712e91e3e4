import { readdirSync, readFileSync } from 'node:fs'
import { type Real, sortOut } from './real'

export const realFiles = (): Real =>
  sortOut(new Set(readdirSync('public', { recursive: true, encoding: 'utf8' })), (file) =>
    JSON.parse(readFileSync(`public/${file}`, 'utf8')),
  )
