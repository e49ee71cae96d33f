/*
 * Chooses which campaign icons to light for the quest bound to this object. Start runs
 * RefreshIcons, which can also be called again: it hides every icon, reads the quest and the
 * campaign array through DataSource, and filters the campaigns with IsIdle. IconOf then maps each
 * remaining campaign to a template, which is itself bound and shown, not copied.
 */
namespace VIDA;

/// <summary>Shows the first two things that campaigns do for the bound quest.</summary>
public class QuestCampaignList : Component
{
    private const int Shown = 2;

    public GameObject? TemplateExpPlayer;
    public GameObject? TemplateExpUnit;
    public GameObject? TemplateExpUnitAll;
    public GameObject? TemplateDrapItem;
    public GameObject? TemplateAp;
    public GameObject? TemplateTrustUp;
    public GameObject? TemplateTrustIncidence;
    public GameObject? TemplateTrustSpecific;
    public GameObject? TemplateInspirationSkill;
    public Label? TextConsumeAp;
    public Color TextConsumeApColor = Color.White;

    protected override void Start() => RefreshIcons();

    public void RefreshIcons()
    {
        GameObject?[] icons =
        [
            TemplateExpPlayer, TemplateExpUnit, TemplateExpUnitAll, TemplateDrapItem, TemplateAp,
            TemplateTrustUp, TemplateTrustIncidence, TemplateTrustSpecific, TemplateInspirationSkill,
        ];
        // Hiding comes before the early returns, so a tower quest or an empty campaign array
        // leaves no icon from an earlier refresh.
        foreach (var icon in icons) icon.OrNull()?.SetActive(false);
        var quest = DataSource.FindDataOfClass<QuestParam>(GameObject, null);
        if (quest is { type: QuestTypes.Tower }) return;
        if (DataSource.FindDataOfClass<QuestCampaignData[]>(GameObject, null) is not { Length: > 0 } campaigns) return;
        // Idle campaigns are dropped before Take and use up no place. DistinctBy comes after it:
        // DropRate followed by DropNum fills both places but lights one icon, bound to the
        // DropRate campaign.
        foreach (var campaign in campaigns.Where(campaign => !IsIdle(campaign, quest)).Take(Shown).DistinctBy(IconOf))
        {
            if (campaign.type == QuestCampaignValueTypes.Ap && TextConsumeAp) TextConsumeAp!.Color = TextConsumeApColor;
            if (IconOf(campaign).OrNull() is not { } icon) continue;
            // Bound before activation, so that whatever wakes with the icon finds its campaign.
            DataSource.Bind(icon, campaign);
            icon.SetActive(true);
        }
        GameObject.SetActive(true);
    }

    /// <summary>A unit's own campaign covers all quests, also those that teach nobody anything.</summary>
    private static bool IsIdle(QuestCampaignData campaign, QuestParam? quest) => campaign.type == QuestCampaignValueTypes.ExpUnit && quest is { uexp: 0 };

    private GameObject? IconOf(QuestCampaignData campaign) => campaign.type switch
    {
        QuestCampaignValueTypes.ExpPlayer => TemplateExpPlayer,
        QuestCampaignValueTypes.ExpUnit => string.IsNullOrEmpty(campaign.unit) ? TemplateExpUnitAll : TemplateExpUnit,
        QuestCampaignValueTypes.DropRate or QuestCampaignValueTypes.DropNum => TemplateDrapItem,
        QuestCampaignValueTypes.Ap => TemplateAp,
        QuestCampaignValueTypes.TrustUp => TemplateTrustUp,
        QuestCampaignValueTypes.TrustIncidence => TemplateTrustIncidence,
        QuestCampaignValueTypes.TrustSpecific => TemplateTrustSpecific,
        QuestCampaignValueTypes.InspirationSkill => TemplateInspirationSkill,
        _ => null,
    };
}
