/*
 * Carries the quest and end time that DuelMapData is read from.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelMapData
{
    public string quest_iname;
    public long end_at;
}
