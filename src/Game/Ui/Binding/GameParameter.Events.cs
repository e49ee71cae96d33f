/*
 * Registers the displays of map event bosses and event periods. AddEvents goes through the boss
 * entries twice, once for advance events and once for genesis, and Own turns each advance key into
 * its genesis counterpart. The period entries follow outside the loop, since the two kinds get
 * their dates from different places. Several open checks compare with p.Index, so one key can
 * serve both an object for the open state and one for the closed state.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// The events with maps: a boss, and when an event is open. The values of both kinds stand in the same order.
public partial class GameParameter
{
    private static void AddEvents(ValueTable t)
    {
        // Each pass has its own genesis variable, so the lambdas that capture it keep the value of
        // their pass.
        foreach (bool genesis in (bool[])[false, true])
        {
            t.Text(Own(ADVANCE_BOSS_NAME), static p => p.Bound<MapEventBossData>()?.unit.name);
            t.Add(Own(ADVANCE_BOSS_IMAGE), static p => p.Bound<MapEventBossData>(), static (p, boss) => p.LoadIcon(AssetPath.UnitSkinImage(boss.unit, null, null)));
            t.Add(Own(ADVANCE_BOSS_ELEMENT), static p => p.Bound<MapEventBossData>(), static (p, boss) =>
                p.Get<Image>()?.Sprite = GameSettings.Instance.Elements_IconSmall.ElementAtOrDefault((int)boss.unit.element));
            t.Text(Own(ADVANCE_BOSS_HP_CURRENT), static p => p.Bound<MapEventBossData>() is { } boss ? Written.Number(boss.currentHP) : null);
            t.Text(Own(ADVANCE_BOSS_HP_MAX), static p => p.Bound<MapEventBossData>() is { } boss ? Written.Number(boss.maxHP) : null);
            t.Add(Own(ADVANCE_BOSS_HP_GAUGE), static p => p.Bound<MapEventBossData>(), static (p, boss) => p.SetGauge(boss.currentHP, boss.maxHP));
            // The button is switched off, not left as it was, when no mode is bound, since the
            // failed pattern gives false.
            t.Add(Own(ADVANCE_BOSS_CHALLENGE_BUTTON), static p => p.Get<Button>()?.Interactable = p.Bound<MapEventModeParam>() is { } mode && MapEvents.TriesPaid(mode, 1) > 0);
            t.Flag(Own(ADVANCE_BOSS_IS_EXIST_EXTRA), _ => MapEventManager.Of(genesis).CurrentEventParam?.GetBossQuest(QuestDifficulties.Extra) is not null);
            t.Flag(Own(ADVANCE_BOSS_IS_LAP_BOSS), _ => MapEventManager.Of(genesis) is { CurrentEventParam: { } shown } place && shown.Mode(place.BossDifficulty) is { IsLapBoss: true });
            t.Text(Own(ADVANCE_BOSS_LAP_COUNT), _ => (genesis ? GenesisBossInfo.LapBossBattleData?.Round : AdvanceBossInfo.LapBossBattleData?.Round) is { } lap ? Written.Number(lap) : null);

            // Subtracts the fixed gap between the two NAME keys: were they 110 and 100, advance
            // key 113 would become 103. Both runs of keys must therefore keep equal spacing as
            // well as order; a key inserted into one run alone shifts all that follow it.
            ParameterTypes Own(ParameterTypes advance) => genesis ? advance - (ADVANCE_BOSS_NAME - GENESIS_BOSS_NAME) : advance;
        }
        t.Text(GENESIS_CHAPTER_PERIOD, static _ => Genesis is { } genesis ? Period(genesis.BeginAt, genesis.EndAt) : null);
        // Index 0 holds during the period and any other index outside it. Without genesis data
        // neither holds.
        t.When(GENESIS_IS_CHECK_PERIOD, static p => Genesis is { } genesis && genesis.IsWithinPeriod() == (p.Index == 0));
        // PeriodOf gives null for no event and for an end in 1970 or earlier, so no text is made
        // from such dates.
        t.Text(ADVANCE_EVENT_PERIOD_CURRENT, static _ => PeriodOf(AdvanceEventManager.Instance.CurrentEventParam));
        t.Text(ADVANCE_EVENT_PERIOD, static p => PeriodOf(p.Bound<AdvanceEventParam>()));
        t.Flag(ADVANCE_IS_CHECK_PERIOD, static _ => AdvanceEventParam.IsWithinPeriod(null));
        Open(ADVANCE_IS_CHECK_EVENT_PERIOD_CURRENT, static _ => AdvanceEventManager.Instance.CurrentEventParam?.AreaId);
        Open(ADVANCE_IS_CHECK_EVENT_PERIOD, static p => p.Bound<AdvanceEventParam>()?.AreaId);

        // Where there is no event, nothing shows either way.
        void Open(ParameterTypes type, Func<GameParameter, string?> area) => t.When(type, p => area(p) is { } one && AdvanceEventParam.IsWithinPeriod(one) == (p.Index == 0));

        // What is always open has no period.
        static string? PeriodOf(IMapEvent? one) => one is not null && AdvanceEventParam.GetEndDateTime(one.AreaId) is { Year: > 1970 } end
            ? Period(AdvanceEventParam.GetStartDateTime(one.AreaId), end) : null;

        static string Period(DateTime begin, DateTime end) => $"{Written.Moment(begin)} – {Written.End(end)}";
    }

    /// <summary>
    /// Null until the game manager is initialized; both genesis period entries test for that before
    /// they read a date.
    /// </summary>
    private static GenesisParam? Genesis => GameManager.GetInstanceIfInitialized()?.MasterParam.GetGenesisParam();
}
