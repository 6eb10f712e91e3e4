import { answer } from './messages'

/** Clouds on a phone; here a plain cover, which is enough to see when it comes and goes. */
answer<{ action: 'show' | 'hide' }>('cross', async ({ action }, reply) => {
  const cover = document.querySelector('#cover')
  cover?.classList.toggle('up', action === 'show')
  await Promise.allSettled(cover?.getAnimations().map((animation) => animation.finished) ?? [])
  reply({ action })
})

// a page that has just started knows nothing of a cover from before
answer('action_page_prepared', () => document.querySelector('#cover')?.classList.remove('up'))
