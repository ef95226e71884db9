/** How a question is answered right. */
export interface ResultQuestion {
  title: string;
  choices: {
    choiceid: number;
    position: number;
    correct: boolean;
    title: string;
    /** An accepted answer, where a text is asked for. Other questions have none. */
    text?: string;
  }[];
}

export interface ResultDragnDrop {
  title: string;
  buckets: { bucketid: number; title: string; image: string }[];
  choices: {
    bucketchoiceid: number;
    position: number;
    correctbucketid: number;
    title: string;
    image: string;
  }[];
}
