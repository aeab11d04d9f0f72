import { journey } from './journey'

journey('trouble is told at the top of the markets as long as it lasts', async ({ page, exchange }) => {
  const maintenance = page.getByText('The exchange is down for maintenance.')
  const feedTrouble = page.getByText('Live data is delayed.')
  const offline = page.getByText('You’re offline.')
  await page.goto('/')
  await page.getByTestId('price').first().waitFor()

  exchange.change({ system: 'maintenance' })
  await maintenance.waitFor()
  exchange.change({ system: 'online' })
  await maintenance.waitFor({ state: 'hidden' })

  await exchange.stop()
  await feedTrouble.waitFor()
  await page.context().setOffline(true)
  await offline.waitFor()
  await feedTrouble.waitFor({ state: 'hidden' })

  await exchange.start()
  await page.context().setOffline(false)
  await offline.waitFor({ state: 'hidden' })
  await feedTrouble.waitFor({ state: 'hidden' })
})
