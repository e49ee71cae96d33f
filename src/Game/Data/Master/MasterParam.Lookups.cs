using System.Diagnostics.CodeAnalysis;

namespace VIDA;

// Units, jobs, skills, items and growth by key. Each look-up misses in its own fixed way: with an exception, with a line in the
// log, or in silence. Callers rely on it.
public partial class MasterParam
{
    public FixParam FixParam => mFixParam;
    public LocalNotificationParam? LocalNotificationParam => mLocalNotificationParam;
    public List<ItemParam>? Items => mItemParam;
    public JobSetParam[] JobSets => Copy(mJobSetParam);

    public UnitParam GetUnitParam(string key) => Require(mUnitDictionary, key);

    public bool ContainsUnitID(string key) => mUnitDictionary?.ContainsKey(key) == true;

    public UnitParam[] GetAllUnits() => Copy(mUnitParam);

    public UnitParam? GetUnitParamForPiece(string? key, bool doCheck = true) => throw new NotImplementedException();

    public Dictionary<string, UnitJobOverwriteParam>? GetUnitJobOverwriteParamsForUnit(string? unitIname) =>
        string.IsNullOrEmpty(unitIname)
            ? Unknown<Dictionary<string, UnitJobOverwriteParam>>("Unknown UnitJobOverwriteParam", unitIname)
            : mUnitJobOverwriteDictionary?.GetValueOrDefault(unitIname);

    public JobParam GetJobParam(string key) => Require(mJobParamDict, key);

    public JobParam[] GetAllJobs() => Copy(mJobParam);

    public JobSetParam? GetJobSetParam(string? key) => Find(mJobsetDictionary, key, "Unknown mJobSetParam");

    public JobSetParam[]? GetClassChangeJobSetParam(string? key) =>
        string.IsNullOrEmpty(key) ? null : mJobsetTargetDictionary?.GetValueOrDefault(key)?.ToArray();

    public SkillParam GetSkillParam(string key) => Require(mSkillDictionary, key);

    public BuffEffectParam? GetBuffEffectParam(string? key) => Find(mBuffEffectDictionary, key, "Unknown BuffEffectParam");

    public CondEffectParam? GetCondEffectParam(string? key) => Find(mCondEffectDictionary, key, "Unknown CondEffectParam");

    public bool ContainsAbilityID(string key) => mAbilityDictionary?.ContainsKey(key) == true;

    public AbilityParam? GetAbilityParam(string? key) => throw new NotImplementedException();

    public ItemParam? GetItemParam(string? key, bool showLogError = true)
    {
        if (key != null && mItemDictionary != null && mItemDictionary.TryGetValue(key, out var item)) return item;
        return showLogError ? Unknown<ItemParam>("Unknown ItemParam", key) : null;
    }

    private bool IsCommonPiece(string key) =>
        key == mFixParam.CommonPieceAll || key == mFixParam.CommonPieceDark || key == mFixParam.CommonPieceFire ||
        key == mFixParam.CommonPieceShine || key == mFixParam.CommonPieceThunder || key == mFixParam.CommonPieceWater ||
        key == mFixParam.CommonPieceWind;

    private static T[] Copy<T>(List<T>? table) => table?.ToArray() ?? [];

    private static T Require<T>(Dictionary<string, T>? index, string? key) =>
        index != null && key != null && index.TryGetValue(key, out var found) ? found : throw new KeyNotFoundException<T>(key ?? "");

    private static T? Find<T>(Dictionary<string, T>? index, string? key, string complaint) where T : class
    {
        if (string.IsNullOrEmpty(key)) return null;
        return index != null && index.TryGetValue(key, out var found) ? found : Unknown<T>(complaint, key);
    }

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
