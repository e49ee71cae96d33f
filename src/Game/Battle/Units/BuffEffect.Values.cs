namespace VIDA;

// Writing single values into a status block.
public partial class BuffEffect
{
    // What "against all conditions" stands for.
    private static readonly EnchantTypes[] AllConditions =
    [
        EnchantTypes.Poison, EnchantTypes.Paralysed, EnchantTypes.Stun, EnchantTypes.Sleep, EnchantTypes.Charm,
        EnchantTypes.Stone, EnchantTypes.Blind, EnchantTypes.DisableSkill, EnchantTypes.DisableMove,
        EnchantTypes.DisableAttack, EnchantTypes.DeathSentence, EnchantTypes.Berserk, EnchantTypes.Stop, EnchantTypes.Fast,
        EnchantTypes.Slow, EnchantTypes.Donsoku, EnchantTypes.Rage, EnchantTypes.DisableHeal, EnchantTypes.DisableSupport,
    ];

    /// <summary>Whether the kind of value counts only for units of one element.</summary>
    public static bool IsElementBuff(ParamTypes paramType) => ElementOf(paramType) != EElement.None;

    public static bool IsMatchElementBuff(EElement buffTargetElement, ParamTypes paramType) =>
        IsElementBuff(paramType) && ElementOf(paramType) == buffTargetElement;

    public static void SetBuffValues(
        ParamTypes param_type, BuffMethodTypes method_type, BaseStatus status, int value, string? tag)
    {
        switch (param_type)
        {
            case ParamTypes.Hp or ParamTypes.HpMax:
                SetBuffValue(method_type, ref status.param.values_hp, value);
                break;
            case ParamTypes.Tokkou:
                SetBuffValue(method_type, status.tokkou, value, tag);
                break;
            case ParamTypes.Tokubou:
                SetBuffValue(method_type, status.tokubou, value, tag);
                break;
            case ParamTypes.Assist_ConditionAll or ParamTypes.Resist_ConditionAll when status is DrawBaseStatus drawn:
                SetDrawBuffValues(param_type, method_type, drawn, value);
                break;
            case ParamTypes.Assist_ConditionAll:
                foreach (var type in AllConditions)
                    SetBuffValue(method_type, ref status.enchant_assist.values[(int)type], value);
                break;
            case ParamTypes.Resist_ConditionAll:
                foreach (var type in AllConditions.Where(t => t != EnchantTypes.Fast))
                    SetBuffValue(method_type, ref status.enchant_resist.values[(int)type], value);
                break;
            default:
                if (status.ValuesOf(param_type, out var index) is { } values)
                    SetBuffValue(method_type, ref values[index], value);
                break;
        }
    }

    public static void SetBuffValue(BuffMethodTypes type, ref int param, int value) => param = Combine(type, param, value);

    public static void SetBuffValue(BuffMethodTypes type, ref short param, int value) =>
        param = (short)Combine(type, param, value);

    public static void SetBuffValue(BuffMethodTypes type, TokkouParam param, int value, string? tag)
    {
        if (string.IsNullOrEmpty(tag)) return;
        if (param.Find(tag) is { } entry) SetBuffValue(type, ref entry.value, value);
        else param.Add(new TokkouValue { tag = tag, value = (short)value });
    }

    public static void SetDrawBuffValues(
        ParamTypes param_type, BuffMethodTypes method_type, DrawBaseStatus status, int value) =>
        status.SetAditionalValue(param_type, (short)Combine(method_type, status[param_type], value));

    /// <summary>A block that holds one value; none if the value is not meant for the element.</summary>
    public static BaseStatus? CreateBaseStatus(
        int value,
        ParamTypes paramType,
        BuffMethodTypes buffMethodType,
        EElement buffTargetElement = EElement.None,
        bool isDrawBaseStatus = false,
        string? tag = null)
    {
        if (paramType == ParamTypes.None || !Suits(buffTargetElement, paramType)) return null;
        var status = isDrawBaseStatus ? new DrawBaseStatus() : new BaseStatus();
        SetBuffValues(paramType, buffMethodType, status, value, tag);
        return status;
    }

    /// <summary>Without an element, everything suits.</summary>
    internal static bool Suits(EElement element, ParamTypes type) =>
        element == EElement.None || !IsElementBuff(type) || IsMatchElementBuff(element, type);

    private static int Combine(BuffMethodTypes method, int current, int value) => method switch
    {
        BuffMethodTypes.Add => current + value,
        BuffMethodTypes.Highest => Math.Max(current, value),
        BuffMethodTypes.Lowest => Math.Min(current, value),
        _ => current,
    };

    private static EElement ElementOf(ParamTypes type) => type switch
    {
        >= ParamTypes.Assist_Fire and <= ParamTypes.Assist_Dark => (EElement)(type - ParamTypes.Assist_Fire + 1),
        >= ParamTypes.UnitDefenseFire and <= ParamTypes.UnitDefenseDark => (EElement)(type - ParamTypes.UnitDefenseFire + 1),
        _ => EElement.None,
    };
}
