using static VIDA.ParameterTypes;

namespace VIDA;

// The war of guilds: the rule of the day and what is left of it.
public partial class GameParameter
{
    private static void AddGuildWar(ValueTable t)
    {
        t.When(GVG_HASREWARD, static _ => Player.HasGvGReward);
        t.Text(GVG_LEAGUE_NAME, static _ => GvGLeagueParam.GetGvGLeagueParam(Player.GuildLeagueRate)?.Name);
        t.Number(GVG_LEAGUE_RATE, static _ => Player.GuildLeagueRate);
        t.Text(GVG_RULE_NAME, static _ => GvGManager.Instance?.CurrentRule?.Name);
        t.Text(GVG_PERIOD_ENDTIME, static _ => GvGManager.Instance?.GvGPeriod is { } period ? GuildWidgets.Dated("sys.GVG_TEXT_LOBBY_PERIOD_TIME", period.EndAt) : null);
        War(GVG_RULE_UNITCOUNT_MAX, static war => war.CurrentRuleUnitCount);
        War(GVG_RULE_UNITCOUNT_REST, static war => Math.Max(war.CurrentRuleUnitCount - war.UsedUnitTodayCount, 0));
        War(GVG_DECLARE_COUNT_MAX, static war => war.GvGPeriod?.DeclareNum ?? 0);
        War(GVG_DECLARE_COUNT_REST, static war => war.RemainDeclareCount);

        void War(ParameterTypes type, Func<GvGManager, int> value) => t.Number(type, _ => GvGManager.Instance is { } war ? value(war) : 0);
    }
}
