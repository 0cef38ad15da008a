import {
  UserHobbiesResponseData,
  UserLanguagesResponseData,
  UserSkillsResponseData,
} from '#/models/profile/options';
import {
  ProfileUserResponseData,
  UploadProfilePictureResponse,
  UserProfileUpdateResponseData,
} from '#/models/profile/replies';
import { answer, fill } from '../api/answer';
import type { Operations } from '../api/operation';
import { personWith } from '../api/people';
import { keep } from '../api/uploads';
import { mapIn, textIn, type Variables } from '../api/variables';
import { interests, languages, skills } from '../company/people/catalogues';
import { type Profile, profiles } from '../company/people/profiles';
import { posts } from '../company/posts/posts';
import { Refusal } from '../http/refusal';
import { profileOf } from '../replies/profile';

export const operations: Operations = {
  'profile_mobile.query.user_detail_query_new': (variables, context) => {
    const { company, user } = context;
    const person = personWith(company, textIn(variables, 'user_id') || user.id);
    const data = person ? [profileOf(person, context)] : [];
    return answer(ProfileUserResponseData, {
      fetchuserdetailById: { success: person ? 1 : 0, data },
    });
  },

  'profile_mobile.Mutation.profileimage_update_query': async (_, context) => {
    const { company, user, media } = context;
    const [file] = context.files;
    if (!file?.type.startsWith('image/')) {
      throw new Refusal(400, 'PICTURE-400', 'Please choose a picture.');
    }
    user.picture = await keep(company, file);
    return fill(UploadProfilePictureResponse, {
      data: {
        uploadProfilePictureResponseModel: {
          profileImage: media(user.picture),
          success: '1',
        },
      },
    });
  },

  /** Updates only the fields that are in the request. */
  'profile_mobile.Mutation.updateprofile_query_pidetails': (variables, { company, user }) => {
    change(profiles(company)(user), mapIn(variables, 'add_data'));
    posts(company).followProfiles();
    return answer(UserProfileUpdateResponseData, { updateUserPiDetails: { success: '1' } });
  },

  'language.query.microservice_query': (variables) => {
    const catalogue = catalogues[textIn(variables, 'microservice_name')];
    if (!catalogue) throw new Refusal(404, 'CATALOGUE-404', 'There is nothing to choose from.');
    return catalogue();
  },
};

/** Returns profile options. The local backend has them only in English, and says so in the response. */
const inEnglish = <T>(en: T) => ({ fetchMicroserviceData: { en, langKeySelected: 'en' } });

const catalogues: Readonly<Record<string, () => { toJson(): object }>> = {
  interest: () => answer(UserHobbiesResponseData, inEnglish(interests)),
  languages_known: () => answer(UserLanguagesResponseData, inEnglish(languages)),
  skills: () => answer(UserSkillsResponseData, inEnglish(skills)),
};

function change(profile: Profile, given: Variables): void {
  const { links, shown } = profile;
  const isShown = (name: string, otherwise: boolean) =>
    name in given ? Number(given[name]) === 1 : otherwise;
  Object.assign(profile, {
    bio: textIn(given, 'bio', profile.bio),
    interests: textIn(given, 'interest', profile.interests),
    languages: textIn(given, 'langauage', profile.languages),
    skills: textIn(given, 'skills', profile.skills),
    links: {
      facebook: textIn(given, 'facebook_url', links.facebook),
      linkedIn: textIn(given, 'linkdin_url', links.linkedIn),
      instagram: textIn(given, 'instagram_url', links.instagram),
      twitter: textIn(given, 'twitter_url', links.twitter),
      website: textIn(given, 'presonal_website', links.website),
    },
    shown: {
      birthday: isShown('birthdate_visibility', shown.birthday),
      phone: isShown('primary_mobile_visibility', shown.phone),
      firstDay: isShown('joindate_visibility', shown.firstDay),
    },
  });
}
