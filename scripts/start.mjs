import { installPackages } from './setup.mjs'

installPackages()
const { createServer } = await import('vite')
const port = Number(process.env.PORT || 5173)
const server = await createServer({ server: { port, strictPort: true } })
try {
  await server.listen()
} catch (error) {
  const text = error instanceof Error ? error.message : String(error)
  console.error(
    text.includes('in use') ? `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start` : text,
  )
  process.exit(1)
}
const address = server.resolvedUrls?.local[0] ?? ''
console.log(`The app:                  ${address}`)
console.log(`In the development shell: ${address}shell/`)
