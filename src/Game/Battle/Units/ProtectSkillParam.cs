/*
 * Loads from master data what a cover is counted by, which damage it takes and how far it reaches,
 * with the static Deserialize refilling a whole list by running the instance one on each record.
 */
namespace VIDA;

/// <summary>How long and against what a unit covers another one.</summary>
public partial class ProtectSkillParam
{
    /// <summary>Cover of this many turns has no end.</summary>
    public const int ETERNAL_PROTECT_TURN = 99;

    public string mIname;
    public ProtectTypes mType;
    public DamageTypes mDamageType;
    public SkillRankUpValue? mValue;
    public int mRange;
    public int mHeight;
    public int mInit;
    public int mMax;

    public string Iname => mIname;
    public ProtectTypes Type => mType;
    public DamageTypes DamageType => mDamageType;
    public SkillRankUpValue? Value => mValue;
    public int Range => mRange;
    public int Height => mHeight;

    public void Deserialize(JSON_ProtectSkillParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mType = (ProtectTypes)json.type;
        mDamageType = (DamageTypes)json.dmg_type;
        mRange = json.range;
        mHeight = json.height;
        (mInit, mMax) = (json.ini, json.max);
        // A Turn cover gets a value whatever its damage type; other types need a damage type
        // besides None. So Hp with None leaves Value null, though mInit and mMax still hold the
        // numbers.
        mValue = mType == ProtectTypes.Turn || (mType != ProtectTypes.None && mDamageType != DamageTypes.None)
            ? new SkillRankUpValue { ini = json.ini, max = json.max }
            : null;
    }

    public static void Deserialize(ref List<ProtectSkillParam>? ref_params, JSON_ProtectSkillParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) =>
        {
            param.Deserialize(source);
            return true;
        });

    /// <summary>
    /// Only turns can be endless: 99 is eternal for Turn, but an ordinary amount for UseCount or
    /// Hp.
    /// </summary>
    public bool IsProtectEternal(int value) => mType == ProtectTypes.Turn && value >= ETERNAL_PROTECT_TURN;
}
