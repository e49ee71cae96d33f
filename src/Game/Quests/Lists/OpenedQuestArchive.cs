namespace VIDA;

/// <summary>An old event that the player opened again for a while.</summary>
public partial class OpenedQuestArchive
{
    public string iname;
    public DateTime begin_at;
    public DateTime end_at;
}
