namespace VIDA;

/// <summary>A window of the raid's room.</summary>
public abstract class GuildRaidScreen : GuildScreen
{
    protected static GuildRaidManager Raid => GuildRaidManager.Instance!;

    public static IEnumerable<(RaidRewardType, string, int)> RewardsOf(GuildRaidRewardParam? set) =>
        (set?.Rewards ?? []).Select(static reward => (reward.Type, reward.IName, reward.Num));

    internal static void BindBoss(GameObject to, GuildRaidBossParam? boss)
    {
        DataSource.Bind(to, boss);
        DataSource.Bind(to, GameManager.Instance.FindUnitParam(boss?.UnitIName));
    }

    internal static void BindMember(GameObject to, GuildRaidRankingMember? member)
    {
        DataSource.Bind(to, member);
        DataSource.Bind(to, member?.Unit);
        to.InChildren<GuildRaidRankingBossData>(inactive: true)?.BossTemplate.Repeat(member?.Bosses, static (place, boss) =>
        {
            BindBoss(place, Hub.GetGuildRaidBossParam(boss.BossId));
            place.InChildren<Label>()!.Text = Written.Number(boss.Rank);
        });
    }
}

/// <summary>A member's places against the single bosses.</summary>
public class GuildRaidRankingBossData : Component
{
    public GameObject BossTemplate;
}

/// <summary>A window with a list that asks for its next page when the player nears its end. Each of its inputs shows what has come.</summary>
public abstract class GuildRaidPagedScreen : GuildRaidScreen
{
    public ScrollView Scroll;
    public GameObject Nothing;

    /// <summary>Until the next refresh, no further page is asked for.</summary>
    protected bool IsLoading { get; private set; } = true;

    /// <summary>The output that fetches the next page, or null after the last.</summary>
    protected abstract int? NextPagePin { get; }

    public override void Activated(int pinID)
    {
        Nothing.SetActive(Refresh() == 0);
        UpdateWidgets();
        IsLoading = false;
    }

    /// <summary>Answers how many lines there are.</summary>
    protected abstract int Refresh();

    protected override void Update()
    {
        if (!IsLoading && NextPagePin is { } pin && Scroll.IsNearEnd()) Load(pin);
    }

    protected void Load(int pin)
    {
        IsLoading = true;
        Fire(pin);
    }
}
