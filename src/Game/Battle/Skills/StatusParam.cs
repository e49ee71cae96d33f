/*
 * Joins one int for HP and the inherited row of shorts into a single block of status values.
 * Overrides such as Add and Swap let the base class treat the row and then do the same for HP,
 * with HpShare working out percentages. A StatusTypes number is one higher than its place in the
 * row, because HP takes number 0 and is not stored there. The text form puts the HP pair in front
 * of the row's entries, and reading relies on that order.
 */
namespace VIDA;

/// <summary>The core values of a unit. HP is kept apart, since it does not fit into 16 bits.</summary>
public partial class StatusParam() : StatusBlock<StatusParam>(MAX_STATUS - 1)
{
    public const string SUSPEND_STATUS_HP_KEY = "h";

    /// <summary>
    /// Counts HP too, hence the row passed to the base class is one shorter.
    /// </summary>
    public static readonly int MAX_STATUS = Enum.GetNames<StatusTypes>().Length;
    /// <summary>
    /// With an empty prefix, each StatusTypes name except None must also exist in ParamTypes, or
    /// the parse throws while the class is being initialised.
    /// </summary>
    public static readonly ParamTypes[] ConvertParamTypes = ParamTypesOf<StatusTypes>("");

    public int values_hp;

    public int this[StatusTypes type]
    {
        // Number 3, for example, reads values[2].
        get => type == StatusTypes.Hp ? values_hp : values[(int)type - 1];
        set
        {
            // HP is stored whole, while the other values are cut to 16 bits, not limited.
            if (type == StatusTypes.Hp) values_hp = value;
            else values[(int)type - 1] = (short)value;
        }
    }

    public int hp { get => values_hp; set => values_hp = value; }
    /// <summary>
    /// These fixed places must follow the order of StatusTypes, since the indexer and ApplyMinVal
    /// reach the same slots through the enum.
    /// </summary>
    public short mp { get => values[0]; set => values[0] = value; }
    public short imp { get => values[1]; set => values[1] = value; }
    public short atk { get => values[2]; set => values[2] = value; }
    public short def { get => values[3]; set => values[3] = value; }
    public short mag { get => values[4]; set => values[4] = value; }
    public short mnd { get => values[5]; set => values[5] = value; }
    public short rec { get => values[6]; set => values[6] = value; }
    public short dex { get => values[7]; set => values[7] = value; }
    public short spd { get => values[8]; set => values[8] = value; }
    public short cri { get => values[9]; set => values[9] = value; }
    public short luk { get => values[10]; set => values[10] = value; }
    public short mov { get => values[11]; set => values[11] = value; }
    public short jmp { get => values[12]; set => values[12] = value; }

    public int Length => MAX_STATUS;

    public int total => values_hp + values.Sum(v => v);

    /// <summary>The values that tables give.</summary>
    public static StatusParam Of(int hp, int mp, int atk, int def, int mag, int mnd, int dex, int spd, int cri, int luk) => new()
    {
        hp = hp,
        mp = (short)mp,
        atk = (short)atk,
        def = (short)def,
        mag = (short)mag,
        mnd = (short)mnd,
        dex = (short)dex,
        spd = (short)spd,
        cri = (short)cri,
        luk = (short)luk,
    };

    public override void Clear()
    {
        base.Clear();
        values_hp = 0;
    }

    public override void CopyTo(StatusParam? dsc)
    {
        // The base method returns quietly on null, but only from itself, so the HP line needs its
        // own guard. Add and Sub do the same.
        if (dsc == null) return;
        base.CopyTo(dsc);
        dsc.values_hp = values_hp;
    }

    public override void Add(StatusParam? src)
    {
        if (src == null) return;
        base.Add(src);
        // HP is added as a plain int, without the limits that the row is held to.
        values_hp += src.values_hp;
    }

    public override void Sub(StatusParam? src)
    {
        if (src == null) return;
        base.Sub(src);
        values_hp -= src.values_hp;
    }

    public override void AddRate(StatusParam src)
    {
        base.AddRate(src);
        // The rate applies to this block's own HP: 5000 with a rate of 20 becomes 6000. HpShare
        // multiplies in 64 bits, so a large HP does not overflow before the division.
        values_hp += HpShare(src, this);
    }

    public override void SubRateRoundDown(long percent)
    {
        base.SubRateRoundDown(percent);
        values_hp = (int)GameUtility.CalcSubRateRoundDown(values_hp, percent);
    }

    public override void ReplceHighest(StatusParam comp)
    {
        base.ReplceHighest(comp);
        values_hp = Math.Max(values_hp, comp.values_hp);
    }

    public override void ReplceLowest(StatusParam comp)
    {
        base.ReplceLowest(comp);
        values_hp = Math.Min(values_hp, comp.values_hp);
    }

    /// <summary>Unlike the other blocks, a flat value of 0 leaves its rate alone.</summary>
    public override void ChoiceHighest(StatusParam scale, StatusParam base_status)
    {
        // The loop is repeated here because the base version would clear the rate. With a flat 0
        // and 10 percent of 5, the share rounds to 0, does not beat the flat value, and the rate
        // would be lost.
        for (var i = 0; i < values.Length; i++)
        {
            if (values[i] == 0) continue;
            // A flat 30 loses to 20 percent of 200, which is 40, and becomes 0. Against 20 percent
            // of 100 it wins and the rate becomes 0.
            if (scale.values[i] * base_status.values[i] / 100 > values[i]) values[i] = 0;
            else scale.values[i] = 0;
        }
        if (values_hp == 0) return;
        if (HpShare(scale, base_status) > values_hp) values_hp = 0;
        else scale.values_hp = 0;
    }

    public override void ChoiceLowest(StatusParam scale, StatusParam base_status)
    {
        base.ChoiceLowest(scale, base_status);
        // Lower wins: a flat -30 gives way to -20 percent of 200, which is -40. There is no
        // exception for a flat 0 here, so it clears a rate whose share is 0 or more.
        if (HpShare(scale, base_status) < values_hp) values_hp = 0;
        else scale.values_hp = 0;
    }

    public override void AddConvRate(StatusParam scale, StatusParam base_status)
    {
        base.AddConvRate(scale, base_status);
        values_hp += HpShare(scale, base_status);
    }

    public override void SubConvRate(StatusParam scale, StatusParam base_status)
    {
        base.SubConvRate(scale, base_status);
        values_hp -= HpShare(scale, base_status);
    }

    public override void Mul(int mul_val)
    {
        base.Mul(mul_val);
        // The base method's early return does not end this one, so the zero test is repeated; in
        // Div it also prevents a division by zero.
        if (mul_val != 0) values_hp *= mul_val;
    }

    public override void Div(int div_val)
    {
        base.Div(div_val);
        if (div_val != 0) values_hp /= div_val;
    }

    public override void Swap(StatusParam src, bool is_rev)
    {
        base.Swap(src, is_rev);
        // Both right-hand values are computed before either is stored, so no temporary is needed.
        // Reversed, 100 and 40 become -40 and -100.
        var sign = is_rev ? -1 : 1;
        (values_hp, src.values_hp) = (sign * src.values_hp, sign * values_hp);
    }

    /// <summary>Gives a finished status its lower bounds. Starting jewels and received healing may stay negative.</summary>
    public void ApplyMinVal()
    {
        for (var i = 0; i < values.Length; i++)
        {
            // Undoes the shift of the indexer to get from a place in the row to its type.
            var type = (StatusTypes)(i + 1);
            if (type is StatusTypes.MpIni or StatusTypes.Rec) continue;
            // Speed is held to at least 1, the remaining values to at least 0.
            values[i] = Math.Max(values[i], (short)(type == StatusTypes.Spd ? 1 : 0));
        }
        values_hp = Math.Max(values_hp, 1);
    }

    /// <summary>
    /// The index counts HP as 0, so it runs up to Length - 1 and is not a place in values.
    /// </summary>
    public ParamTypes GetParamTypes(int index) => ConvertParamTypes[index];

    public override string ToSuspendString()
    {
        var entries = base.ToSuspendString();
        // An HP of 0 is left out, which is lossless because reading clears the block first.
        if (values_hp == 0) return entries;
        var hp = BaseStatus.Pair(SUSPEND_STATUS_HP_KEY, values_hp);
        return entries.Length == 0 ? hp : hp + BaseStatus.SUSPEND_DATA_SEPARATOR + entries;
    }

    public override bool FromSuspendString(string? str)
    {
        Clear();
        if (string.IsNullOrEmpty(str)) return true;
        // Cuts off the first entry only, leaving the rest joined for the base class to parse.
        var pieces = str.Split(BaseStatus.SUSPEND_DATA_SEPARATOR, 2);
        var pair = pieces[0].Split(BaseStatus.SUSPEND_PAIR_SEPARATOR);
        if (pair.Length != 2) return false;
        // Without an HP pair in front, the first entry belongs to the row, so the whole string is
        // handed on and HP stays 0.
        if (pair[0] != SUSPEND_STATUS_HP_KEY) return base.FromSuspendString(str);
        if (!BaseStatus.ReadNumber(pair[1], out values_hp)) return false;
        // A string with nothing but HP passes an empty row on.
        return base.FromSuspendString(pieces.Length > 1 ? pieces[1] : "");
    }

    // A boss may have millions.
    private static int HpShare(StatusParam scale, StatusParam base_status) => (int)((long)scale.values_hp * base_status.values_hp / 100);
}
