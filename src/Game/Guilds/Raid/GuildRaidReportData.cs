namespace VIDA;

/// <summary>One battle, with the party that fought it in the order of its slots.</summary>
public record GuildRaidReportData(int ReportId, int BossId, int Round, int Damage, DateTime PostedAt, List<UnitData?> Deck, bool CanPost)
{
    public static GuildRaidReportData From(JSON_GuildRaidReport json, bool canPost) =>
        new(json.report_id, json.boss_id, json.round, json.damage, TimeManager.FromUnixTime(json.posted_at), UnitsOf(json.deck), canPost);

    public static List<UnitData?> UnitsOf(JSON_GuildRaidDeck? deck) =>
        [.. (deck?.units ?? []).Select(static json => string.IsNullOrEmpty(json?.iname) ? null : FriendData.UnitOf(json))];
}
