import { box } from '../../../engine'

/** The pet's mascot, left of its place and above it. A figure has no size of its own: a hit area takes its taps. */
export const mascot = <const P extends object>(props: P) =>
  box({ var: 'pi_mmo', runtime: 'VxSkeleton', url: 'spiritBaby/tb_sprite/public/animation/pimmo.sk', ...props }, [
    box({ renderType: 'hit', x: -200, y: -280, width: 200, height: 280 }),
  ])
