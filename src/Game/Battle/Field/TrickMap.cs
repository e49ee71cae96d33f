namespace VIDA;

/// <summary>The traps of the map as one unit sees them, whose turn is being planned.</summary>
public partial class TrickMap
{
    private Unit? m_Owner;
    private GridMap<Data?>? m_DataMap;

    public Unit? owner { get => m_Owner; set => m_Owner = value; }

    public sealed class Data(TrickData trick)
    {
        public readonly TrickData data = trick;
        public readonly TrickParam param = trick.TrickParam;

        public int x => data.GridX;
        public int y => data.GridY;
        public bool IsDamage => param.DamageType == eTrickDamageType.DAMAGE;
        public bool IsHeal => param.DamageType == eTrickDamageType.HEAL;
        public bool IsBuffEffect => data.BuffEffect is not null;
        public bool IsCondEffect => data.CondEffect is not null;

        public int CalcDamage(Unit unit) => data.CalcDamage(unit);
        public int CalcHeal(Unit unit) => data.CalcHeal(unit);

        public bool IsVisual(Unit unit) => param.VisualType == eTrickVisualType.ALL || param.VisualType == eTrickVisualType.PLAYER && data.Side == unit.Side;

        public bool IsVaild(Unit unit) => data.CondEffect?.CheckEnableCondTarget(unit) != false && param.Target switch
        {
            ESkillTarget.Self => unit == data.CreateUnit,
            ESkillTarget.SelfSide => unit.Side == data.Side,
            ESkillTarget.SelfSideNotSelf => unit.Side == data.Side && unit != data.CreateUnit,
            ESkillTarget.EnemySide => unit.Side != data.Side,
            ESkillTarget.UnitAll => true,
            ESkillTarget.NotSelf => unit != data.CreateUnit,
            _ => false,
        };

        /// <summary>Whether it harms.</summary>
        public bool IsFail(Unit unit)
        {
            if (IsDamage || data.BuffEffect?.targets?.Exists(static buff => buff.buffType == BuffTypes.Debuff) == true) return true;
            if (data.CondEffect?.param is not { conditions: { } conditions } cond) return false;
            if (CondEffectParam.IsFailCondition(cond.type)) return Array.Exists(conditions, AIUtility.IsFailCondition);
            return cond.type == ConditionEffectTypes.DisableCondition && !Array.TrueForAll(conditions, AIUtility.IsFailCondition);
        }

        /// <summary>How much the unit wants what the trap gives; the first of its wishes counts most.</summary>
        public int GetBuffPriority(Unit unit)
        {
            if (unit.AI?.BuffPriorities is not { } wishes || data.BuffEffect?.targets is not { } buffs) return 0;
            return buffs.Select(buff => Array.IndexOf(wishes, buff.paramType)).Where(static place => place >= 0)
                .Select(place => wishes.Length - place).DefaultIfEmpty().Max();
        }
    }

    public void Initialize(int w, int h)
    {
        if (m_DataMap is null) m_DataMap = new GridMap<Data?>(w, h);
        else if (m_DataMap.w != w || m_DataMap.h != h) m_DataMap.resize(w, h);
        Clear();
    }

    public void Clear() => m_DataMap?.fill(null);
    public void SetData(Data data) => m_DataMap?.set(data.x, data.y, data);
    public Data? GetData(int x, int y) => m_DataMap?.get(x, y);

    public bool IsFailData(int x, int y) => Judge(x, y) == true;
    public bool IsGoodData(int x, int y) => Judge(x, y) == false;

    private bool? Judge(int x, int y) => m_Owner is { } unit && GetData(x, y) is { } data && data.IsVisual(unit) && data.IsVaild(unit) ? data.IsFail(unit) : null;
}
