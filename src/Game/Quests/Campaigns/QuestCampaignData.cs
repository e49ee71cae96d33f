namespace VIDA;

public enum QuestCampaignValueTypes
{
    ExpPlayer = 0,
    ExpUnit = 1,
    DropRate = 2,
    DropNum = 3,
    Ap = 4,
    TrustUp = 5,
    TrustIncidence = 6,
    TrustSpecific = 7,
    InspirationSkill = 8,
}

/// <summary>What a campaign gives to a quest for a while.</summary>
public class QuestCampaignData
{
    public QuestCampaignValueTypes type;

    /// <summary>The unit it is meant for; none for all.</summary>
    public string? unit;

    /// <summary>The card or the inspired skill that it favours.</summary>
    public string? favourite;
    public int value;

    public float GetRate() => value / 100f;

    /// <summary>What several campaigns change together. Of two that change the same thing, the one named first counts.</summary>
    public static QuestCampaignData[] Merged(IEnumerable<QuestCampaignChildParam> campaigns) => [.. campaigns.SelectMany(static campaign => campaign.MakeData())
        .DistinctBy(static data => new { data.type, Unit = data.type == QuestCampaignValueTypes.ExpUnit ? data.unit : null })];

    /// <summary>
    /// What a unit learns under some campaigns. One for everybody and one for this unit alone add up; of one for everybody and one for every single
    /// unit, the last counts.
    /// </summary>
    public static int LessonOf(string? unit, int exp, QuestCampaignData[] campaigns)
    {
        float all = RateFor(""), own = RateFor(unit);
        return (int)MathF.Round((all == 1 ? own : own == 1 ? all : all + own) * exp);

        float RateFor(string? whom) => Array.FindLast(campaigns, data => data.type == QuestCampaignValueTypes.ExpUnit && (data.unit ?? "") == whom)?.GetRate() ?? 1;
    }
}
