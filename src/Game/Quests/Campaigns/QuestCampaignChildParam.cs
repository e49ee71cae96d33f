/*
 * Describes one campaign and turns it into the separate effects that screens and calculations use.
 * Deserialize copies the row, and GameManager then attaches periods and extras. IsValidQuest and
 * IsAvailablePeriod decide whether the campaign applies to a quest now, and MakeData lists what it
 * changes.
 */
namespace VIDA;

/// <summary>
/// Deserialize casts the server's number straight to this type, so the order of the names is part
/// of the data format.
/// </summary>
public enum QuestCampaignScopes { None, Quest, QuestType, Unit, UnitAndQuest }

/// <summary>A campaign: which quests it covers and what it changes there. Rates are percent.</summary>
public class QuestCampaignChildParam
{
    /// <summary>
    /// A rate of 100 changes nothing, so MakeData leaves it out.
    /// </summary>
    private const int Unchanged = 100;

    public string iname;
    public QuestCampaignScopes scope;
    public QuestTypes questType;
    public QuestDifficulties questMode;
    public string questId;
    public string unit;
    public int dropRate;
    public int dropNum;
    public int expPlayer;
    public int expUnit;
    public int apRate;
    public int rentalFavRate;
    /// <summary>
    /// Empty until GameManager links the periods, and until then no time counts as available.
    /// </summary>
    public QuestCampaignParentParam[] parents = [];
    public QuestCampaignTrust? campaignTrust;
    public QuestCampaignInspSkill? campaignInspSkill;

    public bool Deserialize(JSON_QuestCampaignChildParam json)
    {
        iname = json.iname;
        // The cast isn't checked, but a number outside the enum matches no quest in IsValidQuest.
        scope = (QuestCampaignScopes)json.scope;
        questId = json.quest_id;
        unit = json.unit;
        (questType, questMode) = ((QuestTypes)json.quest_type, (QuestDifficulties)json.quest_mode);
        dropRate = json.drop_rate;
        dropNum = json.drop_num;
        expPlayer = json.exp_player;
        expUnit = json.exp_unit;
        (apRate, rentalFavRate) = (json.ap_rate, json.rental_fav_rate);
        return true;
    }

    /// <summary>A period without an end never counts.</summary>
    public bool IsAvailablePeriod(DateTime now) => parents.Any(parent => parent.IsAvailablePeriod(now) && parent.endAt < DateTime.MaxValue);

    /// <summary>
    /// A Unit campaign fits every quest, since it is bound to a unit instead; None fits no quest.
    /// </summary>
    public bool IsValidQuest(QuestParam quest) => scope switch
    {
        QuestCampaignScopes.Quest or QuestCampaignScopes.UnitAndQuest => questId == quest.iname,
        QuestCampaignScopes.QuestType => questType == quest.type && questMode == quest.difficulty,
        _ => scope == QuestCampaignScopes.Unit,
    };

    /// <summary>What it changes, in the order in which screens show it.</summary>
    public QuestCampaignData[] MakeData()
    {
        // A Unit campaign gives just this one entry, even at 100, and its other rates aren't
        // looked at.
        if (scope == QuestCampaignScopes.Unit) return [new() { type = QuestCampaignValueTypes.ExpUnit, unit = unit, value = expUnit }];
        var data = new List<QuestCampaignData>();
        // Needs both a skill name and a rate above 0, since one without the other says nothing.
        if (campaignInspSkill is { InspirationSkillIname.Length: > 0, Rate: > 0 }) Add(QuestCampaignValueTypes.InspirationSkill, campaignInspSkill.Rate, campaignInspSkill.InspirationSkillIname);
        if (campaignTrust is { card_trust_qe_bonus: > 0 }) Add(QuestCampaignValueTypes.TrustUp, campaignTrust.card_trust_qe_bonus);
        if (campaignTrust is { card_trust_lottery_rate: > 0 }) Add(QuestCampaignValueTypes.TrustIncidence, campaignTrust.card_trust_lottery_rate);
        // The card's name is the whole message here, so the value is 0.
        if (campaignTrust?.concept_card != null) Add(QuestCampaignValueTypes.TrustSpecific, 0, campaignTrust.concept_card);
        // Anything but 100 counts, 0 included: 150 gives an entry whose GetRate is 1.5.
        if (dropRate != Unchanged) Add(QuestCampaignValueTypes.DropRate, dropRate);
        if (dropNum != Unchanged) Add(QuestCampaignValueTypes.DropNum, dropNum);
        if (expPlayer != Unchanged) Add(QuestCampaignValueTypes.ExpPlayer, expPlayer);
        if (expUnit != Unchanged) Add(QuestCampaignValueTypes.ExpUnit, expUnit);
        if (apRate != Unchanged) Add(QuestCampaignValueTypes.Ap, apRate);
        return [.. data];

        // Appends to the list above, so the order of the calls is the order on screen.
        void Add(QuestCampaignValueTypes type, int value, string? favourite = null) => data.Add(new QuestCampaignData { type = type, value = value, favourite = favourite });
    }
}
