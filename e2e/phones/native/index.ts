// Stands in for the native side of a phone. Runs before the app does.
import './engine'
import './http'
import './uploads'
import './modules'
import './expoModules'
import './views'
import 'react-native-gesture-handler/jestSetup'
