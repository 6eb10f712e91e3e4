import { Brio } from '../../bridge'
import { hostSetting } from './hostSetting'
import { PROTO } from './paths'

/** Which kind of server a call names. All kinds have one host today. */
export enum IServerType {
  SERVER = 'SERVER',
  SERVER_NORVANE = 'SERVER_NORVANE',
  SERVER_ATTCH = 'SERVER_ATTCH',
  ORDER = 'ORDER',
}

const here = location.origin
const production = hostSetting('VITE_HOST_PROD') ?? here

const hosts = new Map([
  ['prod', production],
  ['pre', production],
  ['gray', production],
  ['uat', hostSetting('VITE_HOST_UAT') ?? here],
  ['dev', hostSetting('VITE_HOST_DEV') ?? here],
])

/** The environment that the app talks to, and what every request carries. */
export class ConfigNet {
  private static readonly one = new ConfigNet()
  readonly PROTO = PROTO
  private env = 'prod'
  private headers: Readonly<Record<string, string>> = {}

  static getInstance(): ConfigNet {
    return ConfigNet.one
  }

  setEnv(env = 'prod'): void {
    this.env = env
    if (env === 'gray') this.addHeads({ 'Zorbit-Env': 'gray' })
  }

  getEnv(): string {
    return this.env
  }

  /** Empty for an unknown environment. */
  getDomain(_kind?: IServerType): string {
    return hosts.get(this.env) ?? ''
  }

  addHeads(heads: Record<string, string>): void {
    this.headers = { ...this.headers, ...heads }
    Brio.requestHeaders = this.headers
  }

  get heads(): Readonly<Record<string, string>> {
    return this.headers
  }
}
