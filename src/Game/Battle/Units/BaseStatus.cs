namespace VIDA;

/// <summary>All numbers that a unit, a piece of equipment or a buff brings to a battle.</summary>
public partial class BaseStatus
{
    public const int SHORT_PARAM_MAX = 30000;
    public const int SHORT_PARAM_MIN = -30000;

    public StatusParam param = new();
    public ElementParam element_assist = new();
    public ElementParam element_resist = new();
    public EnchantParam enchant_assist = new();
    public EnchantParam enchant_resist = new();
    public BattleBonusParam bonus = new();
    public TokkouParam tokkou = new();
    public TokkouParam tokubou = new();

    private static readonly ParamPlace[] ParamPlaces = FindParamPlaces();

    public BaseStatus()
    {
    }

    public BaseStatus(BaseStatus src) => src.CopyTo(this);

    private enum Section : byte { None, Param, ElementAssist, ElementResist, EnchantAssist, EnchantResist, Bonus }

    private readonly record struct ParamPlace(Section Section, byte Index);

    public int this[StatusTypes type] { get => param[type]; set => param[type] = value; }

    public int this[EnchantCategory category, EElement element]
    {
        get => ElementBlock(category)[element];
        set => ElementBlock(category)[element] = (short)value;
    }

    public int this[EnchantCategory category, EnchantTypes type]
    {
        get => EnchantBlock(category)[type];
        set => EnchantBlock(category)[type] = (short)value;
    }

    public int this[BattleBonus type] { get => bonus[type]; set => bonus[type] = (short)value; }

    public virtual int this[ParamTypes type] =>
        type is ParamTypes.Hp or ParamTypes.HpMax ? param.hp : ValuesOf(type, out var index)?[index] ?? 0;

    /// <summary>What a blow of that kind loses, in percent.</summary>
    public int ResistanceTo(AttackDetailTypes blow) => blow switch
    {
        AttackDetailTypes.None => bonus[BattleBonus.Resist_NoDiv],
        AttackDetailTypes.Slash => bonus[BattleBonus.Resist_Slash],
        AttackDetailTypes.Stab => bonus[BattleBonus.Resist_Pierce],
        AttackDetailTypes.Blow => bonus[BattleBonus.Resist_Blow],
        AttackDetailTypes.Shot => bonus[BattleBonus.Resist_Shot],
        AttackDetailTypes.Magic => bonus[BattleBonus.Resist_Magic],
        AttackDetailTypes.Jump => bonus[BattleBonus.Resist_Jump],
        _ => 0,
    };

    public void Clear()
    {
        param.Clear();
        element_assist.Clear();
        element_resist.Clear();
        enchant_assist.Clear();
        enchant_resist.Clear();
        bonus.Clear();
        tokkou.Clear();
        tokubou.Clear();
    }

    public void CopyTo(BaseStatus dsc)
    {
        param.CopyTo(dsc.param);
        element_assist.CopyTo(dsc.element_assist);
        element_resist.CopyTo(dsc.element_resist);
        enchant_assist.CopyTo(dsc.enchant_assist);
        enchant_resist.CopyTo(dsc.enchant_resist);
        bonus.CopyTo(dsc.bonus);
        tokkou.CopyTo(dsc.tokkou);
        tokubou.CopyTo(dsc.tokubou);
    }

    public void Add(BaseStatus src)
    {
        param.Add(src.param);
        element_assist.Add(src.element_assist);
        element_resist.Add(src.element_resist);
        enchant_assist.Add(src.enchant_assist);
        enchant_resist.Add(src.enchant_resist);
        bonus.Add(src.bonus);
        tokkou.Add(src.tokkou);
        tokubou.Add(src.tokubou);
    }

    // From here on, operations without the two tag lists leave those as they are.

    public void Sub(BaseStatus src)
    {
        param.Sub(src.param);
        element_assist.Sub(src.element_assist);
        element_resist.Sub(src.element_resist);
        enchant_assist.Sub(src.enchant_assist);
        enchant_resist.Sub(src.enchant_resist);
        bonus.Sub(src.bonus);
    }

    public void AddRate(BaseStatus src)
    {
        param.AddRate(src.param);
        element_assist.AddRate(src.element_assist);
        element_resist.AddRate(src.element_resist);
        enchant_assist.AddRate(src.enchant_assist);
        enchant_resist.AddRate(src.enchant_resist);
        bonus.AddRate(src.bonus);
    }

    public void AddRate(StatusParam src) => param.AddRate(src);

    public void SubRateRoundDown(long percent)
    {
        param.SubRateRoundDown(percent);
        element_assist.SubRateRoundDown(percent);
        element_resist.SubRateRoundDown(percent);
        enchant_assist.SubRateRoundDown(percent);
        enchant_resist.SubRateRoundDown(percent);
        bonus.SubRateRoundDown(percent);
        tokkou.SubRateRoundDown(percent);
        tokubou.SubRateRoundDown(percent);
    }

    public void ReplaceHighest(BaseStatus comp)
    {
        param.ReplceHighest(comp.param);
        element_assist.ReplceHighest(comp.element_assist);
        element_resist.ReplceHighest(comp.element_resist);
        enchant_assist.ReplceHighest(comp.enchant_assist);
        enchant_resist.ReplceHighest(comp.enchant_resist);
        bonus.ReplceHighest(comp.bonus);
        tokkou.ReplceHighest(comp.tokkou);
        tokubou.ReplceHighest(comp.tokubou);
    }

    public void ReplaceLowest(BaseStatus comp)
    {
        param.ReplceLowest(comp.param);
        element_assist.ReplceLowest(comp.element_assist);
        element_resist.ReplceLowest(comp.element_resist);
        enchant_assist.ReplceLowest(comp.enchant_assist);
        enchant_resist.ReplceLowest(comp.enchant_resist);
        bonus.ReplceLowest(comp.bonus);
        tokkou.ReplceLowest(comp.tokkou);
        tokubou.ReplceLowest(comp.tokubou);
    }

    public void ChoiceHighest(BaseStatus scale, BaseStatus base_status)
    {
        param.ChoiceHighest(scale.param, base_status.param);
        element_assist.ChoiceHighest(scale.element_assist, base_status.element_assist);
        element_resist.ChoiceHighest(scale.element_resist, base_status.element_resist);
        enchant_assist.ChoiceHighest(scale.enchant_assist, base_status.enchant_assist);
        enchant_resist.ChoiceHighest(scale.enchant_resist, base_status.enchant_resist);
        bonus.ChoiceHighest(scale.bonus, base_status.bonus);
    }

    public void ChoiceLowest(BaseStatus scale, BaseStatus base_status)
    {
        param.ChoiceLowest(scale.param, base_status.param);
        element_assist.ChoiceLowest(scale.element_assist, base_status.element_assist);
        element_resist.ChoiceLowest(scale.element_resist, base_status.element_resist);
        enchant_assist.ChoiceLowest(scale.enchant_assist, base_status.enchant_assist);
        enchant_resist.ChoiceLowest(scale.enchant_resist, base_status.enchant_resist);
        bonus.ChoiceLowest(scale.bonus, base_status.bonus);
    }

    public void AddConvRate(BaseStatus scale, BaseStatus base_status)
    {
        param.AddConvRate(scale.param, base_status.param);
        element_assist.AddConvRate(scale.element_assist, base_status.element_assist);
        element_resist.AddConvRate(scale.element_resist, base_status.element_resist);
        enchant_assist.AddConvRate(scale.enchant_assist, base_status.enchant_assist);
        enchant_resist.AddConvRate(scale.enchant_resist, base_status.enchant_resist);
        bonus.AddConvRate(scale.bonus, base_status.bonus);
    }

    public void SubConvRate(BaseStatus scale, BaseStatus base_status)
    {
        param.SubConvRate(scale.param, base_status.param);
        element_assist.SubConvRate(scale.element_assist, base_status.element_assist);
        element_resist.SubConvRate(scale.element_resist, base_status.element_resist);
        enchant_assist.SubConvRate(scale.enchant_assist, base_status.enchant_assist);
        enchant_resist.SubConvRate(scale.enchant_resist, base_status.enchant_resist);
        bonus.SubConvRate(scale.bonus, base_status.bonus);
    }

    public void Mul(int mul_val)
    {
        param.Mul(mul_val);
        element_assist.Mul(mul_val);
        element_resist.Mul(mul_val);
        enchant_assist.Mul(mul_val);
        enchant_resist.Mul(mul_val);
        bonus.Mul(mul_val);
    }

    public void Div(int div_val)
    {
        param.Div(div_val);
        element_assist.Div(div_val);
        element_resist.Div(div_val);
        enchant_assist.Div(div_val);
        enchant_resist.Div(div_val);
        bonus.Div(div_val);
    }

    public void Swap(BaseStatus src, bool is_rev)
    {
        param.Swap(src.param, is_rev);
        element_assist.Swap(src.element_assist, is_rev);
        element_resist.Swap(src.element_resist, is_rev);
        enchant_assist.Swap(src.enchant_assist, is_rev);
        enchant_resist.Swap(src.enchant_resist, is_rev);
        bonus.Swap(src.bonus, is_rev);
    }

    /// <summary>The row that holds a kind of parameter. None for HP and for kinds that no row holds, such as tag values.</summary>
    internal short[]? ValuesOf(ParamTypes type, out int index)
    {
        var place = (uint)type < (uint)ParamPlaces.Length ? ParamPlaces[(int)type] : default;
        index = place.Index;
        return place.Section switch
        {
            Section.Param => param.values,
            Section.ElementAssist => element_assist.values,
            Section.ElementResist => element_resist.values,
            Section.EnchantAssist => enchant_assist.values,
            Section.EnchantResist => enchant_resist.values,
            Section.Bonus => bonus.values,
            _ => null,
        };
    }

    private ElementParam ElementBlock(EnchantCategory category) =>
        category == EnchantCategory.Assist ? element_assist : element_resist;

    private EnchantParam EnchantBlock(EnchantCategory category) =>
        category == EnchantCategory.Assist ? enchant_assist : enchant_resist;

    private static ParamPlace[] FindParamPlaces()
    {
        var places = new ParamPlace[Enum.GetNames<ParamTypes>().Length];
        Fill(Section.Param, StatusParam.ConvertParamTypes[1..]);
        Fill(Section.ElementAssist, ElementParam.ConvertAssistParamTypes);
        Fill(Section.ElementResist, ElementParam.ConvertResistParamTypes);
        Fill(Section.EnchantAssist, EnchantParam.ConvertAssistParamTypes);
        Fill(Section.EnchantResist, EnchantParam.ConvertResistParamTypes);
        Fill(Section.Bonus, BattleBonusParam.ConvertParamTypes);
        places[(int)ParamTypes.None] = default;
        return places;

        void Fill(Section section, ParamTypes[] types)
        {
            for (var i = 0; i < types.Length; i++) places[(int)types[i]] = new ParamPlace(section, (byte)i);
        }
    }
}
