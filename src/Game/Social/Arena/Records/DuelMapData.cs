/*
 * Holds the duel's quest name and its end as a DateTime.
 */
namespace VIDA;

[Wire]
public partial class DuelMapData
{
    public string QuestIname { get; }
    public DateTime EndAt { get; }
}
