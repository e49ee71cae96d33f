/*
 * Carries a quest's count together with its reset number.
 */
namespace VIDA;

public partial class JSON_QuestCount
{
    public int num;
    public int reset;
}
