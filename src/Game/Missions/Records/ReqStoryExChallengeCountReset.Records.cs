/*
 * Answer to a bought reset; its reader accepts a missing player or items.
 */
namespace VIDA;

public partial class ReqStoryExChallengeCountReset
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public Json_Item[] items;
    }
}
