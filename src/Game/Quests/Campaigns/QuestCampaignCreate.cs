/*
 * Copies the given template at start, switches the copy on and hangs it under its own object.
 * Without a template it does nothing.
 */
namespace VIDA;

/// <summary>Puts a list of campaign icons where it stands.</summary>
public class QuestCampaignCreate : Component
{
    public GameObject? QuestCampaignItem;

    private GameObject? mGoQuestCampaignItem;

    /// <summary>
    /// Null before Start has made the copy, and also when there was no template.
    /// </summary>
    public QuestCampaignList? GetQuestCampaignList => mGoQuestCampaignItem.OrNull()?.Get<QuestCampaignList>();

    protected override void Start()
    {
        if (!QuestCampaignItem) return;
        mGoQuestCampaignItem = Objects.Copy(QuestCampaignItem!);
        mGoQuestCampaignItem.SetActive(true);
        mGoQuestCampaignItem.Transform.SetParent(Transform, false);
    }
}
