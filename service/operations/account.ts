import {
  DataUser,
  EmployeeUseDetails,
  GetTrackingData,
  GoogleTracker,
  UpdateLanguageResponse,
  UpdateLanguageResponseData,
  UserTrackerData,
  UserTrackerDataResponse,
} from '#/models/account/replies';
import { UserDetailsDataNetwork } from '#/models/people/replies';
import type { Operations } from '../api/graph';
import { textIn } from '../api/variables';
import { accounts } from '../company/accounts';

export const operations: Operations = {
  'home_mobile.query.get_user_details': (_, { company, user, media }) =>
    new EmployeeUseDetails({
      data: new DataUser({
        userDetails: new UserDetailsDataNetwork({
          employeeUserId: user.id,
          employeeFirstName: user.firstName,
          employeeMiddleName: user.middleName,
          employeeLastName: user.lastName,
          employeeFullName: user.fullName,
          employeeEmail: user.email,
          profileImageDp: media(user.picture),
          departmentName: user.department,
          designationName: user.designation,
          accessRoleName: user.role,
          employeeStatus: 1,
          subDomain: company.name.toLowerCase(),
          tavrinRedemptionStatus: '1',
          countryId: user.country,
          companyName: company.name,
          companyLogo: media('logo.svg'),
          navigationColor: '#2d8a5f',
          backgroundColor: '#2d8a5f',
          badgeColor: '#f6b73c',
          textColor: '#ffffff',
          hoverColor: '#22694a',
          pointsName: 'Point',
          languagePreference: accounts(company).languageOf(user),
          showAllFeeds: true,
          show_relevant_feeds: true,
        }),
      }),
    }),

  'consumer.query.tracker': (_, { company, user }) =>
    new UserTrackerDataResponse({
      data: new UserTrackerData({
        getTrackingId: new GetTrackingData({
          googleTracker: new GoogleTracker({
            userId: String(user.id),
            userRole: user.role,
            accountId: company.domain,
            accountName: company.name,
            email: user.email,
            firstName: user.firstName,
            fullName: user.fullName,
            userCreationDate: user.joined.toISOString(),
            userLocale: user.country,
            language: accounts(company).languageOf(user),
          }),
        }),
      }),
    }),

  'admin.mutation.update_language_preference': (variables, { company, user }) => {
    accounts(company).setLanguage(user, textIn(variables, 'language_preference'));
    const data = new UpdateLanguageResponseData({ updateLanguagePreference: true });
    return new UpdateLanguageResponse({ data });
  },
};
