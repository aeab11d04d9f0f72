import 'react-dom'
import 'react-dom/client'
import { AppRegistry, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'

export const firstViews = { AppRegistry, Pressable, ScrollView, StyleSheet, Text, View }
