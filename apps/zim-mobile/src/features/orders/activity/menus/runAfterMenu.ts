/** How long a menu needs to fade away. */
const MENU_CLOSES_IN_MS = 300

/** What was chosen happens once the menu, which is closed first, is out of sight. */
export const runAfterMenu = (action: () => void) => void setTimeout(action, MENU_CLOSES_IN_MS)
