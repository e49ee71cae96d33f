/*
 * Carries the two counts that StoryExChallengeCountData copies into its own fields.
 */
namespace VIDA;

public partial class JSON_StoryExChallengeCount
{
    public int num;
    public int reset;
}
