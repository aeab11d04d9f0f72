/*
 * Plays a release that takes away the scripts of an open page: they answer 404 until the page
 * navigates, and the journey ends once sign-in shows a text field.
 */
import { press } from './account'
import { journey } from './journey'

journey(
  'a page from before a release begins anew where its code is gone',
  { expected: /404 \(Not Found\)|Failed to fetch/ },
  async ({ page }) => {
    await page.goto('/')
    await page.getByTestId('price').first().waitFor()
    let isGone = true
    // Requests from other frames don't count: the scripts come back just with a navigation of the
    // main frame.
    page.on('request', request => {
      if (request.isNavigationRequest() && request.frame() === page.mainFrame()) isGone = false
    })
    await page.route('**/assets/*.js', route => (isGone ? route.fulfill({ status: 404 }) : route.continue()))
    // A fetch of the start page gets HTML that names another script, while a navigation gets the
    // real document.
    await page.route('/', route =>
      route.request().resourceType() === 'fetch'
        ? route.fulfill({ body: '<script src="/assets/new.js">' })
        : route.continue(),
    )
    await page.getByLabel('Go to Account').click()
    await press(page, 'Sign in')
    await page.getByRole('textbox').first().waitFor()
  },
)
