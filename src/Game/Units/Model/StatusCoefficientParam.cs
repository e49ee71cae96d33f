/*
 * Holds one weight for each of twelve unit values and turns a unit into a single score with them.
 * Deserialize fills the weights from their record. CalcTotalStatus is static and takes the weights
 * from the game's current master data, so these must be loaded before scores mean anything.
 */
namespace VIDA;

/// <summary>How much each value counts where units are compared by a weighted total.</summary>
public partial class StatusCoefficientParam
{
    private float mHP;
    private float mAttack;
    private float mDefense;
    private float mMagAttack;
    private float mMagDefense;
    private float mDex;
    private float mSpeed;
    private float mCritical;
    private float mLuck;
    private float mCombo;
    private float mMove;
    private float mJump;

    public float HP => mHP;
    public float Attack => mAttack;
    public float Defense => mDefense;
    public float MagAttack => mMagAttack;
    public float MagDefense => mMagDefense;
    public float Dex => mDex;
    public float Speed => mSpeed;
    public float Critical => mCritical;
    public float Luck => mLuck;
    public float Combo => mCombo;
    public float Move => mMove;
    public float Jump => mJump;

    public void Deserialize(JSON_StatusCoefficientParam? json)
    {
        // A null record leaves the weights as they are, which is 0 in a new object.
        if (json == null) return;
        mHP = json.hp;
        mAttack = json.atk;
        mDefense = json.def;
        mMagAttack = json.matk;
        mMagDefense = json.mdef;
        mDex = json.dex;
        mSpeed = json.spd;
        mCritical = json.cri;
        mLuck = json.luck;
        mCombo = json.cmb;
        mMove = json.move;
        mJump = json.jmp;
    }

    /// <summary>Each term is cut to a whole number before it is added.</summary>
    public static int CalcTotalStatus(UnitData unit)
    {
        var weights = GameManager.Instance.MasterParam.mStatusCoefficient;
        // Without weights each unit scores 0, so a comparison finds them equal.
        if (weights == null) return 0;
        var status = unit.Status.param;
        // The casts cut toward zero term by term: with both weights at 0.5, hp 15 and atk 5 give 7
        // + 2 = 9, whereas cutting the sum once would give 10. Merging the casts would therefore
        // change scores.
        return (int)(status.hp * weights.mHP)
            + (int)(status.atk * weights.mAttack)
            + (int)(status.def * weights.mDefense)
            + (int)(status.mag * weights.mMagAttack)
            + (int)(status.mnd * weights.mMagDefense)
            + (int)(status.dex * weights.mDex)
            + (int)(status.spd * weights.mSpeed)
            + (int)(status.cri * weights.mCritical)
            + (int)(status.luk * weights.mLuck)
            + (int)(unit.GetCombination() * weights.mCombo)
            + (int)(status.mov * weights.mMove)
            + (int)(status.jmp * weights.mJump);
    }
}
