namespace VIDA;

/// <summary>One buff on one unit: a part of a buff effect, who gave it and how long it stays.</summary>
public sealed partial class BuffAttachment
{
    public Unit? user;

    /// <summary>The unit whose deeds count the turns down.</summary>
    public Unit? CheckTarget;
    public int turn;
    public bool IsPassive;
    public SkillData? skill;
    public SkillEffectTargets skilltarget;
    private BuffEffect? mBuffEffect;
    public BaseStatus status = new();

    /// <summary>Holds values for which less is better.</summary>
    public bool IsNegativeValueIsBuff;

    /// <summary>How many equal ones may lie on a unit; with 0 a new one takes the old one's place.</summary>
    public int DuplicateCount;

    /// <summary>Already part of the sum that is being worked out.</summary>
    public bool IsCalculated;

    /// <summary>Shared with the condition that brought this buff; else 0.</summary>
    public uint LinkageID;
    public int UpBuffCount;
    public List<ResistStatusBuff>? ResistStatusBuffList;

    /// <summary>Made for a forecast only.</summary>
    public bool IsPrevApply;
    public AttackDetailTypes LastAtkDetailType = AttackDetailTypes.MAX;

    /// <summary>Left out while a forecast is worked out.</summary>
    public bool IsPredictIgonre;

    public BuffAttachment()
    {
    }

    public BuffAttachment(BuffEffect? buff_effect) => mBuffEffect = buff_effect;

    public EffectCheckTimings CheckTiming { get; set; }
    public ESkillCondition UseCondition { get; set; }
    public BuffTypes BuffType { get; set; } = BuffTypes.Buff;
    public SkillParamCalcTypes CalcType { get; set; } = SkillParamCalcTypes.Add;
    public BuffEffect? BuffEffect => mBuffEffect;
    public BuffEffectParam? Param => mBuffEffect?.param;

    /// <summary>Depends on the unit's HP, so it is worked out after the others.</summary>
    public bool IsCalcLaterCondition => UseCondition is ESkillCondition.Dying or ESkillCondition.JudgeHP;

    /// <summary>Given for good, as such or by a passive skill.</summary>
    public bool IsLasting => IsPassive || skill is not null && skill.IsPassiveSkill();

    public void CopyTo(BuffAttachment dsc)
    {
        dsc.user = user;
        dsc.turn = turn;
        dsc.IsPassive = IsPassive;
        dsc.skill = skill;
        dsc.skilltarget = skilltarget;
        dsc.mBuffEffect = mBuffEffect;
        dsc.BuffType = BuffType;
        dsc.IsNegativeValueIsBuff = IsNegativeValueIsBuff;
        dsc.CalcType = CalcType;
        (dsc.CheckTarget, dsc.CheckTiming, dsc.UseCondition) = (CheckTarget, CheckTiming, UseCondition);
        (dsc.DuplicateCount, dsc.LinkageID, dsc.UpBuffCount) = (DuplicateCount, LinkageID, UpBuffCount);
        status.CopyTo(dsc.status);
    }

    /// <summary>The same buff, whoever gave it.</summary>
    public bool IsSame(BuffAttachment? other) =>
        other is not null && skill is not null && other.skill is not null && skill.SkillID == other.skill.SkillID &&
        BuffType == other.BuffType && CalcType == other.CalcType && CheckTiming == other.CheckTiming &&
        IsNegativeValueIsBuff == other.IsNegativeValueIsBuff &&
        Param is not null && other.Param is not null && Param.iname == other.Param.iname;

    /// <summary>Notes by how many percent the unit resisted each value. One number a status type.</summary>
    public void EntryResistStatusBuffList(int[]? status_buffs)
    {
        if (status_buffs is null || status_buffs.Length != StatusParam.MAX_STATUS) return;
        ResistStatusBuffList = [];
        for (var type = StatusTypes.Hp; type <= StatusTypes.Jmp; type++)
        {
            if (type is StatusTypes.Mp or StatusTypes.MpIni || status_buffs[(int)type] == 0) continue;
            ResistStatusBuffList.Add(new ResistStatusBuff(type, status_buffs[(int)type]));
        }
    }

    public static int[] GetResistStatusBuffList(List<ResistStatusBuff>? list)
    {
        int[] values = new int[StatusParam.MAX_STATUS];
        foreach (var entry in list ?? [])
            if ((uint)entry.mType < (uint)values.Length) values[(int)entry.mType] = entry.mVal;
        return values;
    }

    public sealed partial class ResistStatusBuff(StatusTypes st, int val)
    {
        public StatusTypes mType = st;
        public int mVal = val;
    }
}
