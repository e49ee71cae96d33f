/*
 * Finds what quests, tower floors, the home screen and raid bosses show, and hands the paths to
 * Prepare. For a quest, DownloadQuestBase takes scenes, texts and music from the quest's own data,
 * while DownloadQuestMaps reads the map sets through MapSets and sends the foes on to
 * DownloadUnit. Towers read the same map sets but take only unit icons from them. Map sets and
 * stories are loaded while these methods run, so they have to be available before the steps that
 * look inside them.
 */
using System.Collections;
using Jx;

namespace VIDA;

// What quests, towers and bosses show.
public static partial class DownloadUtility
{
    public static void PrepareQuestAllAssets(QuestParam? quest, bool dsStatusEffects)
    {
        DownloadQuestBase(quest);
        DownloadQuestMaps(quest, dsStatusEffects);
    }

    /// <summary>Scenes, texts, stories and music of a quest.</summary>
    public static void DownloadQuestBase(QuestParam? quest)
    {
        if (quest is null) return;
        // Scene, ground and map set are taken from the first map only; the loop below takes
        // stories and music from every map.
        if (quest.map.FirstOrDefault() is { } first)
        {
            if (!string.IsNullOrEmpty(first.mapSceneName)) Prepare(first.mapSceneName, AssetPath.LocalMap(first.mapSceneName), AssetPath.SkillGround(first.mapSceneName));
            if (!string.IsNullOrEmpty(first.mapSetName)) Prepare(AssetPath.LocalMap(first.mapSetName));
        }
        if (!string.IsNullOrEmpty(quest.storyTextID)) Prepare(LocalizedText.GetResourcePath(quest.storyTextID));
        if (!string.IsNullOrEmpty(quest.navigation)) Prepare(AssetPath.Navigation(quest));
        PrepareEvent(quest.event_start);
        foreach (var map in quest.map)
        {
            PrepareEvent(map.eventSceneName);
            if (!string.IsNullOrEmpty(map.bgmName)) Prepare(CueSheet(map.bgmName));
        }
        PrepareEvent(quest.event_clear);
        // Prepared for every quest, whatever its data names.
        Prepare(CueSheet("BGM_0006"));
        Prepare("UI/QuestAssets", "SkillSplash/splash_base");

        static void PrepareEvent(string? name)
        {
            if (!string.IsNullOrEmpty(name)) Prepare(AssetPath.QuestEvent(name));
        }
    }

    /// <summary>The voices and music that a quest's stories stream. The stories themselves have to be here already.</summary>
    public static IEnumerator PrepareStoryStreams(QuestParam quest)
    {
        // Being an iterator, the method does nothing until it is run as a coroutine. Stories of
        // the maps come first, then those of start and clear; empty names are skipped.
        foreach (string? story in quest.map.Select(static map => map.eventSceneName).Append(quest.event_start).Append(quest.event_clear))
        {
            if (string.IsNullOrEmpty(story)) continue;
            var reading = AssetManager.LoadAsync<EventScript>(AssetPath.QuestEvent(story));
            // Waits for the script to load, because the next line loads it by the same path and
            // looks inside it at once.
            yield return reading;
            PrepareUnmanagedEventAsset(story);
            // Keeps the request referenced across the wait and until the script has been used, so
            // it cannot be collected in between.
            GC.KeepAlive(reading);
        }
    }

    /// <summary>
    /// A script that is not found becomes null through OrNull, and the call is then skipped.
    /// </summary>
    public static void PrepareUnmanagedEventAsset(string demoID) => AssetManager.Load<EventScript>(AssetPath.QuestEvent(demoID)).OrNull()?.PrepareUnmanagedAssets();

    /// <summary>Units, traps and weather of a quest's maps.</summary>
    public static void DownloadQuestMaps(QuestParam? quest, bool dlStatusEffects)
    {
        if (quest is null) return;
        // The message says that BadStatusEffects must be loaded before dlStatusEffects is set to
        // true. The method carries on after logging, but while Effects is null no condition
        // animations are prepared.
        if (dlStatusEffects && !BadStatusEffects.IsLoaded())
            DebugUtility.LogError("dlStatusEffects を true に指定する場合、BadStatusEffectsを先に読み込んでおく必要があります");
        foreach (var map in MapSets(quest.map))
        {
            IEnumerable<JSON_MapEnemyUnit> foes = map.enemy ?? [];
            // Besides the fixed foes, those that may be picked at random or spawned later are
            // added, since any of them can appear.
            if (map.HasRandomEnemies) foes = foes.Concat(map.GetMapEnemyUnits_AvailableRandom());
            if (map.inf_deck is not null) foes = foes.Concat(map.GetMapEnemyUnits_AvailableInfinitySpawn());
            // Entries that only mark a random pick are dropped. The list is completed before the
            // loop because SearchTransformUnit looks for a partner among all units of the map.
            List<Unit> units = [.. foes.Where(static foe => !foe.IsRandSymbol).Select(static foe => SetUp(new NPCSetting(foe)))];
            foreach (var unit in units)
            {
                DownloadUnit(unit, dlStatusEffects);
                // The unit that was found gives the look and this unit gives the transform skills;
                // finding none is fine, as null is ignored.
                DownloadTransformAnimation(BattleCore.SearchTransformUnit(units, unit), unit);
            }
            foreach (var trick in map.tricks ?? []) PrepareTrick(trick.id);
        }
        // Returns when the quest has no weather set, so steps for all quests belong above it.
        if (GameManager.Instance.GetWeatherSetParam(quest.WeatherSetId) is not { } weather) return;
        foreach (string id in weather.StartWeatherIdLists.Concat(weather.ChangeWeatherIdLists)) WeatherPrepareAsset(id);
    }

    /// <summary>
    /// Takes the fixed foes only, without random or spawned ones, and without condition animations.
    /// </summary>
    public static void DownloadQuestEnemy(JSON_MapUnit? map)
    {
        foreach (var foe in map?.enemy ?? [])
            if (!foe.IsRandSymbol) DownloadUnit(new NPCSetting(foe));
    }

    /// <summary>Cards that the quest's missions promise.</summary>
    public static void DownloadQuestResult(QuestParam? quest)
    {
        // A null quest gives an empty loop, which is why quest can be used without a check inside
        // it.
        foreach (var mission in quest?.bonusObjective ?? [])
        {
            // Other rewards are passed over; an unknown card is logged and the remaining missions
            // are still handled.
            if (mission.itemType != RewardType.ConceptCard) continue;
            if (Master.GetConceptCardParam(mission.item) is { } card) DownloadConceptCard(card);
            else DebugUtility.LogError($"クエストミッションに指定した真理想札のIDが不正です。{quest!.iname}->{mission.item}");
        }
    }

    public static void DownloadTowerQuests(List<TowerFloorParam>? floors)
    {
        // A floor without a quest counts as one without maps.
        foreach (var floor in floors ?? [])
            foreach (var map in MapSets(floor.GetQuestParam()?.map ?? [])) DownloadTowerQuestEnemyIcon(map);
    }

    public static void DownloadMultiTowerQuest(MultiTowerFloorParam? floor)
    {
        foreach (var foe in MapSets(floor?.map ?? []).SelectMany(static map => map.enemy ?? [])) LoadUnitIconMedium(foe.iname);
    }

    public static void DownloadTowerQuestEnemyIcon(JSON_MapUnit? map)
    {
        if (map is null) return;
        // Both foes and deck units get icons; the filter for random marks applies to the foes
        // alone.
        foreach (string name in (map.enemy ?? []).Where(static foe => !foe.IsRandSymbol).Concat(map.deck ?? []).Select(static foe => foe.iname)) LoadUnitIconMedium(name);
    }

    public static void LoadUnitIconMedium(string unit)
    {
        if (Master.FindUnitParam(unit) is not { } param) return;
        // Without job sets there is one icon with an empty job name. With them there is one for
        // each set that is found, so two known sets give two icons and an empty array gives none.
        if (param.jobsets is null) Prepare(AssetPath.UnitIconMedium(param, ""));
        foreach (string name in param.jobsets ?? [])
            if (Master.GetJobSetParam(name) is { } set) Prepare(AssetPath.UnitIconMedium(param, set.job));
    }

    public static void PrepareHomeBGAssets(SectionParam? section)
    {
        if (section is null) return;
        // The error asks for a home screen to be set for the chapter; nothing is prepared then,
        // not even the music.
        if (string.IsNullOrEmpty(section.home))
        {
            DebugUtility.LogError($"ストーリークエストの章には「ホーム画面」を設定してください。 シート【QuestParam/world】 ⇒ iname【{section.iname}】 ⇒ カラム【home】");
            return;
        }
        Prepare(section.home);
        // Missing music is only a warning, as the line below falls back to "BGM_0027".
        if (string.IsNullOrEmpty(section.bgm))
            DebugUtility.LogWarning($"ストーリークエストの章に「bgm」が設定されていません。 シート【QuestParam/world】 ⇒ iname【{section.iname}】 ⇒ カラム【bgm】");
        Prepare(CueSheet(string.IsNullOrEmpty(section.bgm) ? "BGM_0027" : section.bgm));
    }

    public static void PrepareRaidBossAsset(RaidBossParam? boss)
    {
        if (boss is null) return;
        PrepareBoss(boss.UnitIName, $"レイドボスに指定されたユニットが見つかりませんでした。 RaidBossParam.UnitIName => <color=#ffff00>{boss.UnitIName}</color>");
    }

    public static void PrepareGuildRaidBossAsset(GuildRaidBossParam? boss)
    {
        if (boss is null) return;
        PrepareBoss(boss.UnitIName, $"ギルドレイドボスに指定されたユニットが見つかりませんでした。 GuildRaidBossParam.UnitIName => <color=#ffff00>{boss.UnitIName}</color>");
    }

    /// <summary>
    /// Unlike the other two bosses, this one also gets an eye image, for which it needs the unit
    /// that PrepareBoss returns.
    /// </summary>
    public static void PrepareWorldRaidBossAsset(WorldRaidParam.BossInfo? info)
    {
        if (info?.BossParam is not { } boss) return;
        string missing = $"ワールドレイドボスに指定されたユニットが見つかりませんでした。 WorldRaidParam.BossInfo.WorldRaidBossParam.UnitIName => <color=#ffff00>{boss.Iname}</color>";
        if (PrepareBoss(boss.UnitId, missing) is { } unit) Prepare(AssetPath.UnitEyeImage(unit, ""));
    }

    /// <summary>
    /// Returns the unit it found, or null after logging the caller's message.
    /// </summary>
    private static UnitParam? PrepareBoss(string? name, string missing)
    {
        var unit = Master.FindUnitParam(name);
        if (unit is null) DebugUtility.LogError(missing);
        else Prepare(AssetPath.UnitIconMedium(unit, ""), AssetPath.UnitImage(unit, ""));
        return unit;
    }

    /// <summary>
    /// Runs lazily: each map set is loaded and parsed when the caller's loop reaches it, and a
    /// second pass would do all of it again. Maps without a set name or whose text comes back null
    /// are left out.
    /// </summary>
    private static IEnumerable<JSON_MapUnit> MapSets(IEnumerable<MapParam> maps) => maps
        .Where(static map => !string.IsNullOrEmpty(map.mapSetName))
        .Select(static map => AssetManager.LoadTextData(AssetPath.LocalMap(map.mapSetName)))
        .Where(static text => text is not null)
        .Select(static text => JSONParser.parseJSONObject<JSON_MapUnit>(text!));
}
