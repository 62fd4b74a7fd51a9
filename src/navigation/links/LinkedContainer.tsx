/** Phones tell the toolkit's container of links and of the back button. */
export { NavigationContainer as LinkedContainer } from '@react-navigation/native';
