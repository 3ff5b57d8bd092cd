import { ProfileScreen } from '../../profile/ProfileScreen';
import { createStack } from '../../ui/navigation/createStack';
import type { ProfileRoutes } from '../../ui/navigation/routes';
import * as Screens from './profileScreens';

const Stack = createStack<ProfileRoutes>();

export function ProfileStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="ProfileMain" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="ProfileMain" component={ProfileScreen} />
      <Stack.Screen name="Settings" component={Screens.Settings} />
      <Stack.Screen name="Privacy" component={Screens.Privacy} />
      <Stack.Screen name="EditProfile" component={Screens.EditProfile} />
      <Stack.Screen name="Help" component={Screens.Help} />
      <Stack.Screen name="BlockedCreators" component={Screens.BlockedCreators} />
      <Stack.Screen name="HiddenPosts" component={Screens.HiddenPosts} />
      <Stack.Screen name="ChangePassword" component={Screens.ChangePassword} />
      <Stack.Screen name="Calendar" component={Screens.Calendar} />
      <Stack.Screen name="AffiliationQr" component={Screens.AffiliationQr} />
      <Stack.Screen name="ConsultationQuotes" component={Screens.ConsultationQuotes} />
      <Stack.Screen name="QuoteEditor" component={Screens.QuoteEditor} />
      <Stack.Screen name="QuotePayWeb" component={Screens.QuotePayWeb} />
      <Stack.Screen name="SkillsManager" component={Screens.SkillsManager} />
      <Stack.Screen name="BusinessProfile" component={Screens.BusinessProfile} />
      <Stack.Screen name="CompanyVerification" component={Screens.CompanyVerification} />
      <Stack.Screen name="UserCv" component={Screens.UserCv} />
      <Stack.Screen name="CvAgents" component={Screens.CvAgents} />
      <Stack.Screen name="JobSearch" component={Screens.JobSearch} />
      <Stack.Screen name="JobOffer" component={Screens.JobOffer} />
    </Stack.Navigator>
  );
}
