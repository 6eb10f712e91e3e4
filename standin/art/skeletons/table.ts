/*
 * Joins the tables of figures into one map by path, where a later table wins over an earlier one
 * with the same path.
 */
import { games } from './games'
import { others } from './others'
import { pet } from './pet'
import type { Rig } from './rig'
import { start } from './start'
import { world } from './world'

/** By path, without its ending: what makes the figure. */
const recipes = new Map(
  [start, pet, games, world, others].flatMap((table) =>
    Object.entries(table).flatMap(([folder, files]) =>
      Object.entries(files).map(([name, make]): [string, () => Rig] => [`${folder}/${name}`, make]),
    ),
  ),
)

export const figures: readonly string[] = [...recipes.keys()]

/**
 * Draws the rig anew at each call; an unknown path gives undefined.
 */
export const rigOf = (path: string): Rig | undefined => recipes.get(path)?.()
