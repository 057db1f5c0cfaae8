/** A scroll view inside a sheet that is dragged: a finger on the list scrolls the list and leaves the sheet alone. */
export { ScrollView as SheetScrollView } from 'react-native-gesture-handler';
