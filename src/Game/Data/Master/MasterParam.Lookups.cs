/*
 * Finds master records by key in tables and indexes that are null until they are loaded. The
 * public getters are thin; the private helpers at the end decide how a miss ends: Require throws,
 * Found and the two-argument Find stay silent, and the other Find overloads, Unknown and NotFound
 * write an error and give null. Search scans a list and reports to the debug log. Swapping one
 * helper for another changes what callers see, even when the record found is the same.
 */
using System.Diagnostics.CodeAnalysis;

namespace VIDA;

// Units, jobs, skills, items and growth by key. Each look-up misses in its own fixed way: with an exception, with a line in the
// log, or in silence. Callers rely on it.
public partial class MasterParam
{
    public FixParam FixParam => mFixParam;
    public LocalNotificationParam? LocalNotificationParam => mLocalNotificationParam;
    /// <summary>
    /// Hands out the live list, null before loading, so a change made by a caller changes the
    /// table. JobSets gives a fresh array instead.
    /// </summary>
    public List<ItemParam>? Items => mItemParam;
    public JobSetParam[] JobSets => Copy(mJobSetParam);

    public UnitParam GetUnitParam(string key) => Require(mUnitDictionary, key);

    /// <summary>For whoever can go on without the record, as all that begin so: an unknown name in a table, an answer or a save costs one row, not the window.</summary>
    public UnitParam? FindUnitParam(string? key) => Found(mUnitDictionary, key);

    /// <summary>
    /// Asks through Found, so a null or unknown key is simply false and nothing is logged.
    /// </summary>
    public bool ContainsUnitID(string? key) => Found(mUnitDictionary, key) != null;

    public UnitParam[] GetAllUnits() => Copy(mUnitParam);

    /// <summary>
    /// Scans the whole unit table, since no index is keyed by piece. With doCheck off, a piece that
    /// belongs to no unit gives null without an error line.
    /// </summary>
    public UnitParam? GetUnitParamForPiece(string? key, bool doCheck = true)
    {
        // Common pieces are shared, so they leave before the scan and never cause the error for a
        // missing unit.
        if (string.IsNullOrEmpty(key) || IsCommonPiece(key)) return null;
        return mUnitParam?.Find(unit => unit.piece == key) ?? (doCheck ? NotFound<UnitParam>("Failed UnitParam iname", key) : null);
    }

    /// <summary>
    /// Complains the other way round from most getters here: an empty name is logged as an error,
    /// while a unit without overwrites gives null in silence.
    /// </summary>
    public Dictionary<string, UnitJobOverwriteParam>? GetUnitJobOverwriteParamsForUnit(string? unitIname) =>
        string.IsNullOrEmpty(unitIname)
            ? Unknown<Dictionary<string, UnitJobOverwriteParam>>("Unknown UnitJobOverwriteParam", unitIname)
            : mUnitJobOverwriteDictionary?.GetValueOrDefault(unitIname);

    public JobParam GetJobParam(string key) => Require(mJobParamDict, key);

    public JobParam? FindJobParam(string? key) => Found(mJobParamDict, key);

    public JobParam[] GetAllJobs() => Copy(mJobParam);

    public JobSetParam? GetJobSetParam(string? key) => Find(mJobsetDictionary, key, "Unknown mJobSetParam");

    /// <summary>
    /// One target can have several job sets. They come as a new array, or null when there are none
    /// under that key.
    /// </summary>
    public JobSetParam[]? GetClassChangeJobSetParam(string? key) =>
        string.IsNullOrEmpty(key) ? null : mJobsetTargetDictionary?.GetValueOrDefault(key)?.ToArray();

    public bool ContainsSkillID(string? key) => Found(mSkillDictionary, key) != null;

    public SkillParam GetSkillParam(string key) => Require(mSkillDictionary, key);

    public SkillParam? FindSkillParam(string? key) => Found(mSkillDictionary, key);

    public BuffEffectParam? GetBuffEffectParam(string? key) => Find(mBuffEffectDictionary, key, "Unknown BuffEffectParam");

    public CondEffectParam? GetCondEffectParam(string? key) => Find(mCondEffectDictionary, key, "Unknown CondEffectParam");

    public bool ContainsAbilityID(string? key) => Found(mAbilityDictionary, key) != null;

    /// <summary>
    /// An empty key means no ability and is silent; a key that finds nothing, even because the
    /// table isn't loaded, is logged.
    /// </summary>
    public AbilityParam? GetAbilityParam(string? key) => string.IsNullOrEmpty(key)
        ? null
        : mAbilityDictionary?.GetValueOrDefault(key) ?? NotFound<AbilityParam>("Failed AbilityParam iname", key);

    /// <summary>
    /// With showLogError left on, an empty key is logged too, because the bool overload of Find
    /// complains about every null result. Pass false where having no item is normal.
    /// </summary>
    public ItemParam? GetItemParam(string? key, bool showLogError = true) => Find(mItemDictionary, key, showLogError);

    public WeaponParam? GetWeaponParam(string? key) =>
        string.IsNullOrEmpty(key) ? null : mWeaponParam?.Find(weapon => weapon.iname == key) ?? Unknown<WeaponParam>("Unknown WeaponParam", key);

    public RecipeParam? GetRecipeParam(string? key) => Find(mRecipeDictionary, key, "Unknown mRecipeParam");

    /// <summary>The common item that can stand in for this one.</summary>
    public ItemParam? GetCommonEquip(ItemParam item, bool is_soul)
    {
        // The item's rarity is the index into SoulCommonPiece: with five entries, rarity 4 takes
        // the last one and rarity 5 gives null.
        if (is_soul) return mFixParam.SoulCommonPiece is { } souls && item.rare < souls.Length ? GetItemParam(souls[item.rare]) : null;
        // cmn_type counts from 1 and the array from 0, so type 1 reads EquipCmn[0].
        return item.IsCommon ? GetItemParam(mFixParam.EquipCmn![item.cmn_type - 1]) : null;
    }

    /// <summary>How many common pieces take the place of a missing one, and for how much gold. There are things that can't be replaced so.</summary>
    /// <param name="is_soul">For a job that is still to be learnt, where one does for nothing.</param>
    public (int Num, int Cost)? GetCommonEquipPrice(ItemParam item, bool is_soul) =>
        is_soul ? (1, 0)
        : mFixParam.EquipCommonPieceNum is { } nums && mFixParam.EquipCommonPieceCost is { } costs && item.rare < Math.Min(nums.Length, costs.Length) ? (nums[item.rare], costs[item.rare])
        : null;

    /// <summary>
    /// Curves are matched by their type, not by an iname, and the first match in the list wins.
    /// </summary>
    public GrowParam? GetGrowParam(string? key) =>
        string.IsNullOrEmpty(key) ? null : mGrowParam?.Find(grow => grow.type == key) ?? Unknown<GrowParam>("Unknown GrowParam", key);

    public AIParam? GetAIParam(string? key) =>
        string.IsNullOrEmpty(key) ? null : mAIParam?.Find(ai => ai.iname == key) ?? NotFound<AIParam>("Failed AIParam iname", key);

    /// <summary>
    /// A table that isn't loaded is silent here, unlike in GetAIParam, where it is logged as a
    /// missing record.
    /// </summary>
    public GeoParam? GetGeoParam(string? key) => string.IsNullOrEmpty(key) || mGeoParam == null
        ? null
        : mGeoParam.Find(geo => geo.iname == key) ?? NotFound<GeoParam>("Failed GeoParam iname", key);

    /// <summary>
    /// Rarity is the place in the list, not a field of the record, so the order of the rows
    /// matters. With six rows, 0 to 5 are valid; -1 and 6 are logged and give null.
    /// </summary>
    public RarityParam? GetRarityParam(int rarity)
    {
        if (mRarityParam != null && 0 <= rarity && rarity < mRarityParam.Count) return mRarityParam[rarity];
        EngineLog.Error("mRarityParam Stack Overflow.");
        return null;
    }

    public CollaboSkillParam? GetCollaboSkillData(string? unit_iname) =>
        Search(mCollaboSkillParam, unit_iname, param => param.UnitIname, nameof(GetCollaboSkillData), "unit_iname");

    public SkillMotionParam? GetSkillMotionParam(string? iname) =>
        Search(mSkillMotionParam, iname, param => param.Iname, nameof(GetSkillMotionParam));

    public DependStateSpcEffParam? GetDependStateSpcEffParam(string? iname) =>
        Search(mDependStateSpcEffParam, iname, param => param.Iname, nameof(GetDependStateSpcEffParam));

    public CustomTargetParam? GetCustomTarget(string? iname) => Find(mCustomTarget, iname);

    public TrickParam? GetTrickParam(string? iname) => Search(mTrickParam, iname, param => param.Iname, nameof(GetTrickParam));

    public BreakObjParam? GetBreakObjParam(string? iname) =>
        Search(mBreakObjParam, iname, param => param.Iname, nameof(GetBreakObjParam));

    public WeatherParam? GetWeatherParam(string? iname) => Search(mWeatherParam, iname, param => param.Iname, nameof(GetWeatherParam));

    public DynamicTransformUnitParam? GetDynamicTransformUnitParam(string? iname) =>
        Search(mDynamicTransformUnitParam, iname, param => param.Iname, nameof(GetDynamicTransformUnitParam));

    /// <summary>
    /// An empty key gives null, but a key that finds nothing throws, so pass only names that must
    /// exist.
    /// </summary>
    public QuestClearUnlockUnitDataParam? GetUnlockUnitData(string? key) => string.IsNullOrEmpty(key)
        ? null
        : mUnlockUnitDataParam?.Find(param => param.iname == key) ?? throw new KeyNotFoundException<QuestClearUnlockUnitDataParam>(key);

    public QuestClearUnlockUnitDataParam[] GetAllUnlockUnitDatas() => Copy(mUnlockUnitDataParam);

    /// <summary>Remembers, until other jobs are loaded, which of them carry a skill through the map they fight on.</summary>
    public void MakeMapEffectHaveJobLists()
    {
        // Without jobs it leaves before MakeHaveJobLists, so a later call can still do the work
        // once the jobs are there.
        if (mJobParam == null || MapEffectParam.IsMakeHaveJobLists()) return;
        MapEffectParam.MakeHaveJobLists();
        foreach (var job in mJobParam)
        {
            // Only jobs that name a map ability and also have the IsMapEffectRevReso flag count.
            if (string.IsNullOrEmpty(job.MapEffectAbility) || !job.IsMapEffectRevReso) continue;
            // Every skill of the ability is tied to the job. An unknown ability is logged by
            // GetAbilityParam and adds nothing, and the loop goes on with the next job.
            foreach (var skill in GetAbilityParam(job.MapEffectAbility)?.skills ?? []) MapEffectParam.AddHaveJob(skill.iname, job);
        }
    }

    /// <summary>
    /// Compares with the seven shared pieces in mFixParam, which must be set before this is called.
    /// </summary>
    private bool IsCommonPiece(string key) =>
        key == mFixParam.CommonPieceAll || key == mFixParam.CommonPieceDark || key == mFixParam.CommonPieceFire ||
        key == mFixParam.CommonPieceShine || key == mFixParam.CommonPieceThunder || key == mFixParam.CommonPieceWater ||
        key == mFixParam.CommonPieceWind;

    /// <summary>
    /// A new array lets callers sort or filter without disturbing the table, but the records in it
    /// are the shared ones. A table that isn't loaded gives an empty array.
    /// </summary>
    private static T[] Copy<T>(List<T>? table) => table?.ToArray() ?? [];

    /// <summary>
    /// The null test is needed because a dictionary throws on a null key. An empty key is looked up
    /// like any other.
    /// </summary>
    private static T? Found<T>(Dictionary<string, T>? index, string? key) where T : class => key == null ? null : index?.GetValueOrDefault(key);

    /// <summary>
    /// A missing table, a null key and an unknown key all end in the same exception, so the result
    /// needs no null check. A null key is reported as an empty one.
    /// </summary>
    private static T Require<T>(Dictionary<string, T>? index, string? key) =>
        index != null && key != null && index.TryGetValue(key, out var found) ? found : throw new KeyNotFoundException<T>(key ?? "");

    /// <summary>
    /// An empty key is taken as "none" and is silent; only a real key that finds nothing is logged
    /// with the complaint.
    /// </summary>
    private static T? Find<T>(Dictionary<string, T>? index, string? key, string complaint) where T : class
    {
        if (string.IsNullOrEmpty(key)) return null;
        return index != null && index.TryGetValue(key, out var found) ? found : Unknown<T>(complaint, key);
    }

    private static T? Find<T>(Dictionary<string, T>? index, string? key) where T : class =>
        string.IsNullOrEmpty(key) ? null : index?.GetValueOrDefault(key);

    /// <summary>
    /// Null from the silent Find is all it sees, so with complain set it can't tell an empty key
    /// from an unknown one and logs both.
    /// </summary>
    private static T? Find<T>(Dictionary<string, T>? index, string? key, bool complain) where T : class =>
        Find(index, key) ?? (complain ? Unknown<T>("Unknown " + typeof(T).Name, key) : null);

    /// <summary>The first record of that name. A miss shows in debug builds only.</summary>
    private static T? Search<T>(List<T>? table, string? key, Func<T, string> name, string asker, string keyName = "iname") where T : class
    {
        // Leaves before any logging, since many records name no such effect.
        if (string.IsNullOrEmpty(key)) return null;
        var found = table?.Find(record => name(record) == key);
        // Tells a table that never came from a name that isn't in it. GetTrickParam("x") on a
        // loaded table reports "MasterParam/GetTrickParam data not found! iname=x".
        if (table == null) DebugUtility.Log($"<color=yellow>MasterParam/{asker} no data!</color>");
        else if (found == null) DebugUtility.Log($"<color=yellow>MasterParam/{asker} data not found! {keyName}={key}</color>");
        return found;
    }

    /// <summary>
    /// Returns null as a T so that logging and the result fit in one expression, to the right of ??
    /// or in a conditional. NotFound does the same with other wording.
    /// </summary>
    private static T? Unknown<T>(string text, string? key) where T : class
    {
        EngineLog.Error($"{text} \"{key}\"");
        return null;
    }

    private static T? NotFound<T>(string text, string key) where T : class
    {
        EngineLog.Error($"{text} \"{key}\" not found.");
        return null;
    }
}
