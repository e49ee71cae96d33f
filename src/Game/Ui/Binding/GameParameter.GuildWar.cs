using static VIDA.ParameterTypes;

namespace VIDA;

// The war of guilds: the rule of the day and what is left of it.
public partial class GameParameter
{
    /// <summary>The one that the war's map shows, which may be still to come; elsewhere the one that runs.</summary>
    private static GvGPeriodParam? WarSeason => GvGManager.Instance?.GvGPeriod ?? GvGPeriodParam.GetGvGPeriod();

    private static void AddGuildWar(ValueTable t)
    {
        t.Flag(GVG_HASREWARD, static _ => Player.HasGvGReward);
        t.Text(GVG_LEAGUE_NAME, static p => LeagueOf(p)?.Name);
        t.Number(GVG_LEAGUE_RATE, static p => p.Bound<GvGLeagueViewGuild>()?.league?.Rate ?? 0);
        t.Place(GVG_LEAGUE_RANK, static p => p.Bound<GvGLeagueViewGuild>()?.league?.Rank ?? 0);
        t.Add(GVG_LEAGUE_ICON, static p => p.ShowLeague(LeagueOf(p)?.LeagueIconSpriteKey));
        t.Add(GVG_LEAGUE_NAMEART, static p => p.ShowLeague(LeagueOf(p)?.LeagueNameSpriteKey));
        Of<GvGLeagueParam>(t, GVG_LEAGUE_MINRATE, static league => league.MinRate);
        Of<GvGLeagueParam>(t, GVG_LEAGUE_MAXRATE, static league => league.MaxRate);
        t.Add(GVG_LEAGUE_HOMEICON, static p => p.ShowLeague(Player.GuildLeagueRate < 0 ? null : GvGLeagueParam.GetGvGLeagueParam(Player.GuildLeagueRate)?.LeagueIconSpriteKey));
        t.Flag(GVG_LEAGUE_HOMEICONDRAW, static _ => Player is { GuildLeagueRate: > 0 } or { GuildLeagueRate: 0, IsGuildGvGJoin: true });
        t.Text(GVG_RULE_NAME, static _ => GvGManager.Instance?.CurrentRule?.Name);
        t.Text(GVG_PERIOD_ENDTIME, static _ => WarSeason is { } period ? Written.Dated("sys.GVG_TEXT_LOBBY_PERIOD_TIME", period.EndAt) : null);
        t.Text(GVG_PHARSE_TIME, static p => WarSeason is { } period
            ? new[] { period.DeclarationStartTime, period.DeclarationEndTime, period.BattleStartTime, period.BattleEndTime }.ElementAtOrDefault(p.Index) : null);
        t.Text(GVG_DEFENSE_UNITMIN, static _ => WarSeason is { } period ? LocalizedText.Get("sys.GVG_DEFENSE_UNITMIN", period.DefenseUnitMin) : null);
        t.Text(GVG_DEFENSE_TEAMMAX, static _ => GvGManager.Instance is { SelectNodeId: var place } && GvGNodeParam.GetNode(place) is { } node ? LocalizedText.Get("sys.GVG_DEFENSE_TEAMMAX", node.DefenseMax) : null);
        War(GVG_RULE_UNITCOUNT_MAX, static war => war.CurrentRuleUnitCount);
        War(GVG_RULE_UNITCOUNT_REST, static war => Math.Max(war.CurrentRuleUnitCount - war.UsedUnitTodayCount, 0));
        t.Text(GVG_DECLARE_COUNT_MAX, static _ => WarSeason is { } period ? Written.Number(period.DeclareNum) : null);
        War(GVG_DECLARE_COUNT_REST, static war => war.RemainDeclareCount);

        AddGuildWarHours(t);
        Used<UnitData>(GVG_PARTY_UNITUSED, static p => p.Bound<UnitData>() ?? p.Bound<Unit>()?.UnitData, static (war, unit) => war.FindUsedUnit(unit.UniqueID) is not null);
        Used<ArtifactData>(GVG_PARTY_ARTIFACTUSED, static p => p.Bound<ArtifactData>(), static (war, artifact) => war.GvGUsedList.IsArtifactUsed(artifact.UniqueID));
        Used<ConceptCardData>(GVG_PARTY_CONCEPTCARDUSED, static p => p.Bound<ConceptCardData>(), static (war, card) => war.GvGUsedList.IsConceptCardUsed(card.UniqueID));
        Used<RuneData>(GVG_PARTY_RUNEUSED, static p => p.Bound<RuneData>(), static (war, rune) => war.GvGUsedList.IsRuneUsed(rune.UniqueID));

        void Used<T>(ParameterTypes type, Func<GameParameter, T?> find, Func<GvGManager, T, bool> isUsed) where T : class =>
            t.When(type, p => GvGManager.Instance is { } war && find(p) is { } thing && isUsed(war, thing));

        static GvGLeagueParam? LeagueOf(GameParameter p) => p.Bound<GvGLeagueViewGuild>()?.league is { } league ? GvGLeagueParam.GetGvGLeagueParam(league.Rate) : null;

        void War(ParameterTypes type, Func<GvGManager, int> value) => t.Text(type, _ => GvGManager.Instance is { } war ? Written.Number(value(war)) : null);
    }

    // When the war runs, and what the index of a widget picks of it.
    private static void AddGuildWarHours(ValueTable t)
    {
        t.Flag(GVG_OPEN, static _ => GvGPeriodParam.GetGvGPeriod() is not null);
        t.When(GVG_EXITTIME_ACTIVE, static p => p.Index == (GvGPeriodParam.GetGvGExitPeriod() is null ? 1 : 0));
        t.Add(GVG_EXITTIME_INTERACTABLE, static p => p.InChildren<Button>()?.Interactable = p.Index == (GvGPeriodParam.GetGvGExitPeriod() is null ? 1 : 0));
        t.When(GUILD_EVENT_PRIORITY, static p => GvGPeriodParam.GetGvGPeriod() is not null ? p.Index == 0 : GuildRaidSeason is not null && p.Index == 1);
        t.When(GVG_NOW_PHASE, static p => GvGManager.Instance is { } war && (GvGStatus)p.Index == war.GvGStatusPhase switch
        {
            GvGManager.GvGStatus.Declaration => GvGStatus.GVG_DECLARE,
            GvGManager.GvGStatus.OffenseFirstHalf or GvGManager.GvGStatus.OffenseLatterHalf => GvGStatus.GVG_BATTLE,
            GvGManager.GvGStatus.DeclarationCoolTime => GvGStatus.GVG_DECLARE_COOLTIME,
            GvGManager.GvGStatus.AggregationTime => GvGStatus.GVG_AGGREGATION,
            GvGManager.GvGStatus.OffenseCoolTime => GvGStatus.GVG_BATTLE_COOLTIME,
            _ => GvGStatus.GVG_FINISH,
        });
        t.When(GVG_RULE_ISEXIST, static _ => GvGManager.Instance is { CurrentRule.IsExistConditions: true });
        t.When(GVG_RULE_UNITCOUNT_ISEXIST, static _ => GvGManager.Instance is { CurrentRule: not null, CurrentRuleUnitCount: > 0 });
        Season(GVG_PERIOD_ID, static season => $"{season.Id}");
        Season(GVG_PERIOD_STARTTIME, static season => Written.Dated("sys.GVG_TEXT_LOBBY_PERIOD_TIME", season.BeginAt));
        Season(GVG_PERIOD_ALLTIME, static season => Written.Dated("sys.GVG_PERIOD_DATETIME", season.BeginAt, season.EndAt));

        void Season(ParameterTypes type, Func<GvGPeriodParam, string> text) => t.Text(type, _ => GvGPeriodParam.GetGvGPeriod() is { } season ? text(season) : null);
    }

    private void ShowLeague(string? picture)
    {
        if (this.Get<Image>() is not { } image) return;
        image.Sprite = GvGLeagueParam.Picture(picture);
        image.Enabled = image.Sprite is not null;
    }
}
