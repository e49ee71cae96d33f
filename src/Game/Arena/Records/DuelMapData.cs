/*
 * Names the duel's quest, which DuelTop selects in Init.
 */
namespace VIDA;

[Wire]
public partial class DuelMapData
{
    public string QuestIname { get; private set; }
    public DateTime EndAt { get; private set; }
}
