/*
 * Count of tries and of resets for extra story quests.
 */
namespace VIDA;

[Wire]
public partial class JSON_StoryExChallengeCount
{
    public int num;
    public int reset;
}
