/*
 * Builds the empty app with the shared `resolve` settings and replaces two globals with constants.
 */
import { defineConfig } from 'vite'
import { resolve } from '../../browserCode.ts'

export default defineConfig({ resolve, define: { __DEV__: 'false', global: 'globalThis' } })
