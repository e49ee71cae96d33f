using static VIDA.ParameterTypes;

namespace VIDA;

// The war of guilds: the rule of the day and what is left of it.
public partial class GameParameter
{
    private static void AddGuildWar(ValueTable t)
    {
        t.When(GVG_HASREWARD, static _ => Player.HasGvGReward);
        t.Text(GVG_LEAGUE_NAME, static p => LeagueOf(p)?.Name);
        t.Number(GVG_LEAGUE_RATE, static p => p.Bound<GvGLeagueViewGuild>()?.league?.Rate ?? 0);
        t.Place(GVG_LEAGUE_RANK, static p => p.Bound<GvGLeagueViewGuild>()?.league?.Rank ?? 0);
        t.Add(GVG_LEAGUE_ICON, static p => p.ShowLeague(LeagueOf(p)?.LeagueIconSpriteKey));
        t.Add(GVG_LEAGUE_HOMEICON, static p => p.ShowLeague(Player.GuildLeagueRate < 0 ? null : GvGLeagueParam.GetGvGLeagueParam(Player.GuildLeagueRate)?.LeagueIconSpriteKey));
        t.When(GVG_LEAGUE_HOMEICONDRAW, static _ => Player.IsGuildAssign && (Player.GuildLeagueRate > 0 || Player is { GuildLeagueRate: 0, IsGuildGvGJoin: true }));
        t.Text(GVG_RULE_NAME, static _ => GvGManager.Instance?.CurrentRule?.Name);
        t.Text(GVG_PERIOD_ENDTIME, static _ => GvGManager.Instance?.GvGPeriod is { } period ? GuildWidgets.Dated("sys.GVG_TEXT_LOBBY_PERIOD_TIME", period.EndAt) : null);
        t.Text(GVG_PHARSE_TIME, static p => GvGManager.Instance?.GvGPeriod is { } period
            ? new[] { period.DeclarationStartTime, period.DeclarationEndTime, period.BattleStartTime, period.BattleEndTime }.ElementAtOrDefault(p.Index) : null);
        t.Text(GVG_DEFENSE_UNITMIN, static _ => GvGManager.Instance?.GvGPeriod is { } period ? LocalizedText.Get("sys.GVG_DEFENSE_UNITMIN", period.DefenseUnitMin) : null);
        War(GVG_RULE_UNITCOUNT_MAX, static war => war.CurrentRuleUnitCount);
        War(GVG_RULE_UNITCOUNT_REST, static war => Math.Max(war.CurrentRuleUnitCount - war.UsedUnitTodayCount, 0));
        War(GVG_DECLARE_COUNT_MAX, static war => war.GvGPeriod?.DeclareNum ?? 0);
        War(GVG_DECLARE_COUNT_REST, static war => war.RemainDeclareCount);

        static GvGLeagueParam? LeagueOf(GameParameter p) => p.Bound<GvGLeagueViewGuild>()?.league is { } league ? GvGLeagueParam.GetGvGLeagueParam(league.Rate) : null;

        void War(ParameterTypes type, Func<GvGManager, int> value) => t.Number(type, _ => GvGManager.Instance is { } war ? value(war) : 0);
    }

    private void ShowLeague(string? picture)
    {
        if (this.Get<Image>() is not { } image) return;
        image.Sprite = GvGLeagueParam.Picture(picture);
        image.Enabled = image.Sprite is not null;
    }
}
