import { readdirSync, readFileSync } from 'node:fs'
import { type Real, sortOut } from './real'

export const realFiles = (): Real => {
  const files = readdirSync('public', { recursive: true, encoding: 'utf8' })
  // Windows has its own slashes
  return sortOut(new Set(files.map((file) => file.replaceAll('\\', '/'))), (file) =>
    JSON.parse(readFileSync(`public/${file}`, 'utf8')),
  )
}
