import man1 from '~/assets/images/avatars/man1.jpg';
import man2 from '~/assets/images/avatars/man2.jpg';
import man3 from '~/assets/images/avatars/man3.jpg';
import man4 from '~/assets/images/avatars/man4.jpg';
import man5 from '~/assets/images/avatars/man5.jpg';
import man6 from '~/assets/images/avatars/man6.jpg';
import man7 from '~/assets/images/avatars/man7.jpg';
import man8 from '~/assets/images/avatars/man8.jpg';
import man9 from '~/assets/images/avatars/man9.jpg';
import man10 from '~/assets/images/avatars/man10.jpg';
import man11 from '~/assets/images/avatars/man11.jpg';
import man12 from '~/assets/images/avatars/man12.jpg';
import man13 from '~/assets/images/avatars/man13.jpg';
import man14 from '~/assets/images/avatars/man14.jpg';
import man15 from '~/assets/images/avatars/man15.jpg';
import man16 from '~/assets/images/avatars/man16.jpg';
import man17 from '~/assets/images/avatars/man17.jpg';
import man18 from '~/assets/images/avatars/man18.jpg';
import man19 from '~/assets/images/avatars/man19.jpg';
import woman1 from '~/assets/images/avatars/woman1.jpg';
import woman2 from '~/assets/images/avatars/woman2.jpg';
import woman3 from '~/assets/images/avatars/woman3.jpg';
import woman4 from '~/assets/images/avatars/woman4.jpg';
import woman5 from '~/assets/images/avatars/woman5.jpg';
import woman6 from '~/assets/images/avatars/woman6.jpg';
import woman7 from '~/assets/images/avatars/woman7.jpg';
import woman8 from '~/assets/images/avatars/woman8.jpg';
import woman9 from '~/assets/images/avatars/woman9.jpg';
import woman10 from '~/assets/images/avatars/woman10.jpg';
import woman11 from '~/assets/images/avatars/woman11.jpg';
import woman12 from '~/assets/images/avatars/woman12.jpg';
import woman13 from '~/assets/images/avatars/woman13.jpg';
import woman14 from '~/assets/images/avatars/woman14.jpg';
import woman15 from '~/assets/images/avatars/woman15.jpg';
import woman16 from '~/assets/images/avatars/woman16.jpg';
import woman17 from '~/assets/images/avatars/woman17.jpg';
import woman18 from '~/assets/images/avatars/woman18.jpg';
import woman19 from '~/assets/images/avatars/woman19.jpg';

/** Stock pictures of participants. */
export const avatarsList = {
  man: [
    man1,
    man2,
    man3,
    man4,
    man5,
    man6,
    man7,
    man8,
    man9,
    man10,
    man11,
    man12,
    man13,
    man14,
    man15,
    man16,
    man17,
    man18,
    man19,
  ],
  woman: [
    woman1,
    woman2,
    woman3,
    woman4,
    woman5,
    woman6,
    woman7,
    woman8,
    woman9,
    woman10,
    woman11,
    woman12,
    woman13,
    woman14,
    woman15,
    woman16,
    woman17,
    woman18,
    woman19,
  ],
};
