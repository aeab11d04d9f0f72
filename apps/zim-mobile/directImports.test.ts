import { transformSync } from '@babel/core'
import { createRequire } from 'node:module'
import { resolve } from 'node:path'
import { expect, it } from 'vitest'

const plugin: string = createRequire(import.meta.url).resolve('./directImports.js')

const transform = (code: string) =>
  transformSync(code, {
    babelrc: false,
    configFile: false,
    plugins: [plugin],
    filename: resolve('apps/zim-mobile/src/App.ts'),
  })?.code?.split('\n')

it.each([
  [
    "import { map, of as just } from 'rxjs'",
    [
      / map .*"\.\/(\.\.\/)+node_modules\/rxjs\/.*\/operators\/map"/,
      / of as just .*internal\/observable\/of"/,
    ],
  ],
  [
    "import { CommonActions } from '@react-navigation/native'",
    [/\* as CommonActions .*routers\/.*CommonActions.js"/],
  ],
  ["import { QueryClientProvider } from '@tanstack/react-query'", [/modern\/QueryClientProvider.js"/]],
  ["import { notThere } from 'rxjs'", [/ from 'rxjs'/]],
  ["import { useState } from 'react'", [/ from 'react'/]],
])('%s', (code, expected) => {
  const lines = transform(code)
  expect(lines).toHaveLength(expected.length)
  expected.forEach((line, index) => expect(lines?.[index]).toMatch(line))
})
