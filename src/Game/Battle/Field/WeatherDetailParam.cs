/*
 * Holds the loaded values of one weather effect, which WeatherData reads to decide whom it reaches
 * and when. Deserialize fills the fields from a JSON row and puts new lists in place of the old.
 */
namespace VIDA;

/// <summary>One effect of a weather. Without attack filters it holds all the time; with them it comes with a skill that matches.</summary>
public partial class WeatherDetailParam
{
    private List<string> mBuffIdLists = new();
    private List<string> mCondIdLists = new();
    private bool mIsForceHit;
    private bool mIsForceHitDelete;
    private EWeatherTarget mTarget;
    private List<AttackTypes> mAttackTypes = new();
    private List<AttackDetailTypes> mAttackDetailTypes = new();
    private List<EElement> mAttackElements = new();
    private List<string> mCustomTargets = new();

    public List<string> BuffIdLists => mBuffIdLists;
    public List<string> CondIdLists => mCondIdLists;
    public bool IsForceHit => mIsForceHit;
    public bool IsForceHitDelete => mIsForceHitDelete;
    public EWeatherTarget Target => mTarget;
    public List<AttackTypes> AttackTypes => mAttackTypes;
    public List<AttackDetailTypes> AttackDetailTypes => mAttackDetailTypes;
    public List<EElement> AttackElements => mAttackElements;
    public List<string> CustomTargets => mCustomTargets;

    public bool IsAttackTypeNone => mAttackTypes.Count == 0;
    public bool IsAttackDetailTypesNone => mAttackDetailTypes.Count == 0;
    public bool IsElementsNone => mAttackElements.Count == 0;

    /// <summary>
    /// A null row gives false and leaves the fields as they were.
    /// </summary>
    public bool Deserialize(JSON_WeatherDetailParam? json)
    {
        if (json == null) return false;
        mBuffIdLists = [.. json.buff_ids ?? []];
        mCondIdLists = [.. json.cond_ids ?? []];
        mIsForceHit = json.fhit > 0;
        mIsForceHitDelete = json.fhit_del > 0;
        // The number isn't checked; one that no member has ends in the last arm of
        // WeatherData.IsWeatherTarget, which reaches nobody.
        mTarget = (EWeatherTarget)json.target;
        // A missing array becomes an empty list, which WeatherData reads as no filter, so a row
        // without these three arrays is passive.
        mAttackTypes = Values<AttackTypes>(json.atk_types);
        mAttackDetailTypes = Values<AttackDetailTypes>(json.atk_dets);
        mAttackElements = Values<EElement>(json.atk_elems);
        mCustomTargets = [.. json.custom_target_inames ?? []];
        return true;
    }

    /// <summary>
    /// Enum.ToObject also takes numbers that the enum doesn't define, so an unknown one stays in
    /// the list and the filter is not empty.
    /// </summary>
    private static List<T> Values<T>(int[]? numbers) where T : struct, Enum =>
        [.. (numbers ?? []).Select(n => (T)Enum.ToObject(typeof(T), n))];
}
