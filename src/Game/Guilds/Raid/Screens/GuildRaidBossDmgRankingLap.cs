namespace VIDA;

/// <summary>Every boss that the guild has met, the latest first, with whoever hit it hardest.</summary>
[Pin(PIN_INPUT_REFRESH, "画面更新", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_DETAIL, "ダメージランキング読み込み", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_REQLAPLIST, "リスト追加読み込み", PinTypes.Output, 101)]
public class GuildRaidBossDmgRankingLap : GuildRaidPagedScreen
{
    public const int PIN_INPUT_REFRESH = 10, PIN_OUTPUT_DETAIL = 100, PIN_OUTPUT_REQLAPLIST = 101;

    public GuildRaidBossDmgRankingLapItem mBossTemplate;

    protected override int? NextPagePin => Raid.RankingDamageSummary.HasMore ? PIN_OUTPUT_REQLAPLIST : null;

    public void OnDetail(GameObject row)
    {
        var entry = BoundAt<GuildRaidRankingDamage>(row)!;
        (Raid.RankingDamageRoundBossId, Raid.RankingDamageRoundRound) = (entry.BossId, entry.Round);
        Fire(PIN_OUTPUT_DETAIL);
    }

    protected override int Refresh()
    {
        int lap = int.MaxValue;
        mBossTemplate.Repeat(Raid.RankingDamageSummary.List, (row, entry) =>
        {
            row.mLapText.GameObject.SetActive(entry.Round < lap);
            row.mLapText.Text = LocalizedText.Get("sys.GUILDRAID_LAP", lap = Math.Min(lap, entry.Round));
        });
        return Raid.RankingDamageSummary.List.Count;
    }
}

/// <summary>A boss, with the lap above the first of each.</summary>
public class GuildRaidBossDmgRankingLapItem : Component
{
    public Label mLapText;
}
