import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { Modal } from 'react-native'
import { Button } from '@veltra/design/button'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Text } from '@veltra/design/text'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { BottomSheet, type BottomSheetProps } from '../bottom-sheet'

const Stack = createStackNavigator()
const TRANSPARENT = { headerShown: false, contentStyle: { backgroundColor: 'transparent' } }
const LONG = Array.from(
  { length: 30 },
  (_, index) => `Paragraph ${index + 1}: this one is part of a long text.`,
)

const toParagraphs = (texts: string[]): ReactNode =>
  texts.map(text => (
    <Text key={text} type="body1" spacingBottom={4}>
      {text}
    </Text>
  ))

const SHEETS: Record<string, Partial<BottomSheetProps>> = {
  short: { title: 'What is a limit order?', children: toParagraphs(LONG.slice(0, 2)) },
  'without a title': { title: undefined, children: toParagraphs(LONG.slice(0, 1)) },
  long: { title: 'Terms', children: toParagraphs(LONG) },
}

/** Sheets open over the whole window, each as a screen of its own. */
export const SheetGallery = () => {
  const [name, setName] = useState<string>()
  const close = () => setName(undefined)
  return (
    <Specimens title="opened by">
      {[...Object.keys(SHEETS), 'with a footer'].map(key => (
        <Button key={key} size="sm" emphasis="low" onPress={() => setName(key)} text={key} />
      ))}
      <Modal visible={!!name} transparent onRequestClose={close}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={TRANSPARENT}>
              <Stack.Screen name="Sheet">
                {() => (
                  <BottomSheet
                    title="Withdraw"
                    onDismiss={close}
                    footer={<Button text="Continue" onPress={close} />}
                    {...(name && SHEETS[name] && { footer: undefined, ...SHEETS[name] })}
                  >
                    {SHEETS[name ?? '']?.children ?? toParagraphs(LONG.slice(0, 3))}
                  </BottomSheet>
                )}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </Modal>
    </Specimens>
  )
}
