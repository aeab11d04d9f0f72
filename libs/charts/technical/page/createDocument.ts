/**
 * Builds the chart page as one HTML string from a theme and the element that loads its code.
 * Layout and touch rules are the same in both themes; the three colours that differ follow them in
 * the same style element. The body holds an empty chart root and a hidden problem box, which
 * main.ts finds by id and fills.
 */
export type PageTheme = 'light' | 'dark'

/** The words over the chart have their colours before its record is there. */
const COLORS: Readonly<Record<PageTheme, Record<'text' | 'surface' | 'veil', string>>> = {
  light: { text: '#0d0d12', surface: 'rgba(133, 133, 146, 0.16)', veil: 'rgba(255, 255, 255, 0.7)' },
  dark: { text: '#f6f6fa', surface: 'rgba(133, 133, 146, 0.32)', veil: 'rgba(5, 5, 8, 0.7)' },
}

/**
 * The 14px line height has to equal LINE in createLegend, which cuts each box to whole lines: a
 * pane 300px high gets floor(300 / 2 / 14) = 10 lines, so 140px. The 4px of padding come on top of
 * that.
 */
const STYLE = `
  html, body, #chart { height: 100%; margin: 0; overflow: hidden; background: transparent }
  body { font: 11px IBMPlexSans, system-ui, sans-serif; -webkit-user-select: none; user-select: none;
    -webkit-tap-highlight-color: transparent }
  /* Two fingers spread the bars, and one that goes up or down moves the screen around the chart. */
  #chart { position: relative; transition: opacity 0.2s; touch-action: pan-y }
  /* The bars of another time frame are on their way. */
  #chart[aria-busy='true'] { opacity: 0.4 }
  .legend { position: absolute; top: 0; left: 0; z-index: 3; pointer-events: none;
    font-size: 10px; font-variant-numeric: tabular-nums }
  .legend > div { position: absolute; left: 8px; right: 4px; padding-top: 4px; display: flex; flex-wrap: wrap;
    gap: 0 6px; line-height: 14px; overflow-y: clip }
  .legend > div > span { display: inline-flex; gap: 3px; white-space: nowrap }
  /* The mark of the library's makers: seen, but in the corner between the axes. */
  #chart td > a { left: calc(100% + 14px); bottom: -24px; opacity: 0.4 }
  #problem { position: absolute; inset: 0; display: flex; flex-direction: column; gap: 16px;
    align-items: center; justify-content: center; padding: 24px; font-size: 14px; text-align: center }
  #problem[hidden] { display: none }
  #problem button { border: 0; border-radius: 12px; padding: 10px 16px; font: inherit; font-weight: 600;
    color: inherit }`

/** The page as a document. `script` is the element that brings its code. */
export const createDocument = (theme: PageTheme, script: string) => {
  const { text, surface, veil } = COLORS[theme]
  // `script` goes in unchanged, after both divs, since main.ts looks them up as soon as it runs.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Chart</title>
<style>${STYLE}
  #problem { color: ${text} }
  .legend > div > span { background: ${veil} }
  #problem button { background: ${surface} }
</style>
</head>
<body>
<div id="chart"></div>
<div id="problem" role="alert" hidden></div>
${script}
</body>
</html>
`
}
