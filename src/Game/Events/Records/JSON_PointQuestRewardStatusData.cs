/*
 * Wire record pairing a reward's name with its status number.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestRewardStatusData
{
    public string iname;
    public int status;
}
