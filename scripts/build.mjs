// Takes the options of "vite build": npm run build -- --outDir elsewhere
import { installPackages, run } from './setup.mjs'

installPackages()
if (!run(['vite build', ...process.argv.slice(2)].join(' '))) process.exit(1)
