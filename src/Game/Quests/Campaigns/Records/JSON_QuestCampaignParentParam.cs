/*
 * Carries the raw values from which QuestCampaignParentParam.Deserialize builds a period.
 */
namespace VIDA;

[Wire]
public partial class JSON_QuestCampaignParentParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public string[] children;
}
