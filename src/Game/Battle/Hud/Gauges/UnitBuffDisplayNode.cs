namespace VIDA;

/// <summary>One icon of <see cref="UnitBuffDisplay"/>, with an arrow up or down.</summary>
public class UnitBuffDisplayNode : Component
{
    public GameObject? Icon;

    /// <summary>Holds "arrow_up" and "arrow_down".</summary>
    public GameObject? Arrows;

    private DispType m_DispType;
    private EffectType m_EffectType;

    public enum BuffType
    {
        NONE = 0,
        ATK = 1,
        DEF = 2,
        MAG = 3,
        MND = 4,

        /// <summary>Draws the attacks of others.</summary>
        FTT = 5,

        /// <summary>Has to attack somebody.</summary>
        FTF = 6,
        PRT = 7,
        GRD = 8,
        MAX = 9,
    }

    public enum DispType
    {
        NONE = 0,
        ATK = 1,
        DEF = 2,
        MAG = 3,
        MND = 4,
        FTT = 5,
        FTF = 6,
        PRT = 7,
        GRD = 8,
    }

    public enum EffectType
    {
        NONE = 0,
        UP = 1,
        DOWN = 2,
    }

    /// <summary>One reason to show an icon.</summary>
    public readonly record struct Param(Unit? owner, BuffAttachment? buff, UnitBuffDisplay.NodeData? data)
    {
        public BuffType buffType => data?.buff ?? BuffType.NONE;
        public DispType dispType => data?.disp ?? DispType.NONE;
        public int value => data is null || isNoBuffType ? 0 : GetValue(buffType, buff);
        public EffectType effectType => value > 0 ? EffectType.UP : value < 0 ? EffectType.DOWN : EffectType.NONE;
        public bool isNoBuffType => data is not null && IsNoBuffType(buffType);
        public bool isNeedDispOn => dispType != DispType.NONE;
        public bool isAlive => owner is not null && (isNoBuffType ? Holds(buffType, owner) : owner.BuffAttachments.Contains(buff!));
    }

    /// <summary>Comes from what the unit does and not from a buff.</summary>
    public static bool IsNoBuffType(BuffType type) => type is >= BuffType.FTT and <= BuffType.GRD;

    public static int GetValue(BuffType type, BuffAttachment? buff) => type switch
    {
        _ when buff is null => 0,
        BuffType.ATK => buff.status.param.atk,
        BuffType.DEF => buff.status.param.def,
        BuffType.MAG => buff.status.param.mag,
        BuffType.MND => buff.status.param.mnd,
        _ => 0,
    };

    public static bool NeedDispOn(Param param) => param.isNeedDispOn;

    /// <summary>What a buff changes. One that changes nothing to be shown gives an empty entry, so that it is known.</summary>
    public static Param[] CreateParams(UnitBuffDisplay display, Unit owner, BuffAttachment buff)
    {
        var found = new List<Param>();
        for (var type = BuffType.ATK; type <= BuffType.MND; type++)
            if (GetValue(type, buff) != 0 && Find(display, type) is { } data) found.Add(new(owner, buff, data));
        return found.Count > 0 ? [.. found] : [new(owner, buff, null)];
    }

    /// <summary>Tells what the unit does at the moment.</summary>
    public static Param[] CreateOtherParams(UnitBuffDisplay display, Unit owner)
    {
        Param[] found = [];
        for (var type = BuffType.FTT; type <= BuffType.GRD; type++)
            if (Holds(type, owner) && Find(display, type) is { } data) found = [.. found, new(owner, null, data)];
        return found;
    }

    public DispType GetDispType() => m_DispType;

    public EffectType GetEffectType() => m_EffectType;

    public void SetPos(float x, float y) => ((RectTransform)Transform).AnchoredPosition = new(x, y);

    public void Setup(Param param)
    {
        (m_DispType, m_EffectType) = (param.dispType, param.effectType);
        if (Icon && m_DispType != DispType.NONE)
        {
            if (Icon!.Get<Image>() is { } image) image.Sprite = param.data?.sprite;
            Icon!.SetActive(param.data is not null);
        }
        if (!Arrows || m_EffectType == EffectType.NONE && !param.isNoBuffType) return;
        string shown = "arrow_" + m_EffectType.ToString().ToLowerInvariant();
        for (int i = 0; i < Arrows!.Transform.ChildCount; i++)
        {
            var arrow = Arrows.Transform.Child(i).GameObject;
            arrow.SetActive(arrow.Name == shown);
        }
    }

    private static UnitBuffDisplay.NodeData? Find(UnitBuffDisplay display, BuffType type) =>
        Array.Find(display.m_NodeData, data => data.buff == type);

    private static bool Holds(BuffType type, Unit owner) => type switch
    {
        BuffType.FTT => owner.IsFtgtTargetValid(),
        BuffType.FTF => owner.IsFtgtFromValid(),
        BuffType.PRT => owner.Protects.Count > 0,
        BuffType.GRD => owner.Guards.Count > 0,
        _ => false,
    };
}
