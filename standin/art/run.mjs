// Runs a TypeScript file of this folder: node standin/art/run.mjs sheet pages/login
import { runnerImport } from 'vite'

const [name] = process.argv.splice(2, 1)
await runnerImport(`/standin/art/${name}.ts`, { configFile: false, logLevel: 'warn' })
