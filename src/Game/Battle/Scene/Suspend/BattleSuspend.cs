using System.Text.Encodings.Web;
using System.Text.Json;

namespace VIDA;

/// <summary>
/// The running battle on disk, written whenever a unit of the party begins its turn. When the program was closed in the middle,
/// the battle is built from its start as usual, and takes this state back.
/// </summary>
public static partial class BattleSuspend
{
    public const string SUSPEND_FILENAME = "new_suspend.bin";

    private static readonly SuspendFormat Format = new(new JsonSerializerOptions { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });

    public static string mSuspendFileName => Path.Combine(Paths.Persistent, SUSPEND_FILENAME);

    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();

    /// <summary>Writes an empty state to nowhere, so that the first turn doesn't have to learn how.</summary>
    internal static void Rehearse() => Pack(new Data { uil = [new Data.UnitInfo()] });

    public static bool IsExistData() => File.Exists(mSuspendFileName);

    public static bool SaveData() => makeSaveData() is { } data && writeSaveData(mSuspendFileName, data);

    public static bool LoadData() => restoreSaveData(loadSaveData(mSuspendFileName));

    /// <summary>Another version has left that battle, whose numbers may differ. It can only begin anew.</summary>
    public static bool IsOfOtherVersion(long battle) => loadSaveData(mSuspendFileName) is { ivl: true, hdr: var saved } && saved.bid == battle && VersionDifference(saved) is not null;

    /// <summary>An emptied file is refused later, should deleting it fail.</summary>
    public static void RemoveData()
    {
        if (!IsExistData()) return;
        writeSaveData(mSuspendFileName, null);
        try
        {
            File.Delete(mSuspendFileName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning("BattleSuspend: " + e.Message);
        }
    }

    public static int GetIdxFromAllUnits(BattleCore? engine, Unit? unit) =>
        unit is null ? -1 : (engine ?? Scene?.Battle)?.AllUnits.IndexOf(unit) ?? -1;

    public static Unit? GetUnitFromAllUnits(BattleCore? engine, int index) => (engine ?? Scene?.Battle)?.AllUnits.ElementAtOrDefault(index);

    private static bool writeSaveData(string path, Data? data)
    {
        if (string.IsNullOrEmpty(path)) return false;
        try
        {
            WholeFile.Write(path, Pack(data ?? new Data()));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning("BattleSuspend: " + e.Message);
            return false;
        }
    }

    private static byte[] Pack(Data data) => MyEncrypt.Encrypt(JsonSerializer.SerializeToUtf8Bytes(data, Format.Data));

    private static Data? loadSaveData(string path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        try
        {
            return MyEncrypt.Decrypt(0, File.ReadAllBytes(path)) is { Length: > 0 } text ? JsonSerializer.Deserialize(text, Format.Data) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    private static Data? makeSaveData()
    {
        if (Scene is not { Battle: { } battle } scene) return null;
        var data = new Data
        {
            ivl = true,
            hdr =
            {
                apv = Application.Version, arv = AssetManager.AssetRevision, qid = battle.QuestID ?? "", bid = battle.BtlID, key = battle.UniqueKey,
                cat = GameUtility.Config_AutoMode_Treasure.Value, cad = GameUtility.Config_AutoMode_DisableSkill.Value,
            },
            uil = [.. battle.AllUnits.Select(unit => Describe(battle, unit))],
            trl =
            [
                .. TrickData.GetEffectAll().Select(trick => new Data.TrickInfo
                {
                    tid = trick.TrickParam.Iname, val = trick.Valid, cun = GetIdxFromAllUnits(battle, trick.CreateUnit),
                    rnk = trick.Rank, rcp = trick.RankCap, grx = trick.GridX, gry = trick.GridY,
                    rac = trick.RestActionCount, ccl = trick.CreateClock, tag = trick.Tag ?? "",
                }),
            ],
        };
        battle.DescribeProgress(data);
        (data.var.glc, data.var.trc, data.var.pbd) = (scene.GoldCount, scene.TreasureCount, scene.EventPlayBgmID ?? "");
        if (scene.mEventScript.OrNull() is { } story)
            data.var.ssl = [.. story.mSequences.Select(static sequence => new Data.ScriptEvent { trg = sequence.Triggered })];
        if (WeatherData.CurrentWeatherData is { } weather) data.var.wti = Describe(battle, weather);
        data.var.wti.rwi = [.. (WeatherData.RestoreWeatherDatas ?? []).Select(waiting => Describe(battle, waiting))];
        return data;
    }

    private static Data.WeatherInfo Describe(BattleCore battle, WeatherData weather) => new()
    {
        wid = weather.WeatherParam.Iname, mun = GetIdxFromAllUnits(battle, weather.ModifyUnit),
        rnk = weather.Rank, rcp = weather.RankCap, fcl = weather.FinishClock,
    };

    private static bool restoreSaveData(Data? data)
    {
        if (data is not { ivl: true } || Scene is not { Battle: { } battle } scene) return false;
        if (Difference(data.hdr, battle) is { } different)
        {
            DebugUtility.LogWarning($"BattleSuspend/Restoration failure! {different} is different.");
            return false;
        }
        GameUtility.Config_AutoMode_Treasure.Value = data.hdr.cat;
        GameUtility.Config_AutoMode_DisableSkill.Value = data.hdr.cad;
        battle.TakeUpMap(data.var.map);
        battle.RemoveUnitsByUnitFlag(EUnitFlag.InfinitySpawn);
        RestoreWeather(battle, data.var.wti);
        for (int i = battle.AllUnits.Count; i < data.uil.Count; i++) CreateAgain(battle, data.uil, i);
        if (battle.IsOrdeal) battle.OrdealRestore(data.var.ctd);
        var known = battle.AllUnits.Zip(data.uil).Where(static pair => pair.First.UnitName == pair.Second.nam).ToArray();
        RestoreAbilities(known);
        foreach (var (unit, info) in known) unit.SetupSuspend(battle, info);
        TrickData.ClearEffect();
        foreach (var trick in data.trl)
        {
            var creator = GetUnitFromAllUnits(battle, trick.cun);
            TrickData.SuspendEffect(trick.tid, trick.grx, trick.gry, trick.tag, creator, trick.ccl, trick.rnk, trick.rcp, trick.rac);
        }
        battle.RestoreProgress(data);
        RefreshPlaces(battle, data.uil.Select(static info => (info.nhp, info.gem)));
        scene.AddGoldCount(data.var.glc - scene.GoldCount);
        scene.RestoreTreasureCount(data.var.trc);
        scene.EventPlayBgmID = data.var.pbd;
        return true;
    }

    /// <summary>Comes before all else: a buff, on whomever, can be of a skill that its giver has gained in the battle.</summary>
    private static void RestoreAbilities(IEnumerable<(Unit Unit, Data.UnitInfo Info)> all)
    {
        foreach (var (unit, info) in all) unit.RestoreAbilities(info);
    }

    /// <summary>Gives units what neighbours and traps do for them, then the HP and gems that they had with it.</summary>
    private static void RefreshPlaces(BattleCore battle, IEnumerable<(int Hp, int Gems)> had)
    {
        foreach (var unit in battle.Units) unit.RefreshMomentBuff();
        foreach (var (unit, (hp, gems)) in battle.AllUnits.Zip(had)) (unit.CurrentStatus.param.hp, unit.Gems) = (hp, gems);
    }

    private static string? VersionDifference(Data.Header saved) =>
        saved.apv != Application.Version ? "Version" : saved.arv != AssetManager.AssetRevision ? "Revision" : null;

    private static string? Difference(Data.Header saved, BattleCore battle)
    {
        if (VersionDifference(saved) is { } version) return version;
        if (saved.qid != battle.QuestID) return "QuestID";
        if (saved.bid != battle.BtlID) return "BattleID";
        return saved.key != battle.UniqueKey ? "Key" : null;
    }

    private static void RestoreWeather(BattleCore battle, Data.WeatherInfo saved)
    {
        WeatherData.DeleteAllWeather(battle.AllUnits);
        if (string.IsNullOrEmpty(saved.wid)) return;
        Restore(saved, waiting: false);
        foreach (var waiting in saved.rwi) Restore(waiting, waiting: true);

        void Restore(Data.WeatherInfo info, bool waiting) =>
            WeatherData.SuspendWeather(info.wid, GetUnitFromAllUnits(battle, info.mun), info.rnk, info.rcp, info.fcl, waiting);
    }

    /// <summary>Brings back a unit that came during the battle. Saved in the order in which they came, all find their places again.</summary>
    private static void CreateAgain(BattleCore battle, List<Data.UnitInfo> all, int place)
    {
        var info = all[place];
        if ((info.ufg & (long)EUnitFlag.IsDynamicTransform) != 0)
        {
            int first = info.dfu;
            for (int steps = 0; steps < all.Count && (uint)first < (uint)all.Count && all[first].dfu >= 0; steps++) first = all[first].dfu;
            var origin = GetUnitFromAllUnits(battle, first);
            var form = battle.DtuCreateUnit(origin, info.did);
            if (info.nhp > 0) battle.DtuActivateUnit(origin, form, false);
        }
        else if (info.ist >= 0) battle.CreateInfinitySpawnUnit(info.nam, info.ugx, info.ugy, (int)info.dir, info.ist, info.isd, false);
        else if (!string.IsNullOrEmpty(info.boi)) battle.BreakObjCreate(info.boi, info.ugx, info.ugy);
    }
}
