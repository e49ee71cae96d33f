/*
 * Carries one string and a list of integers as plain data.
 */
namespace VIDA;

public partial class JSON_ExtraQuestClearElementProgress
{
    public string iname;
    public int[] types;
}
