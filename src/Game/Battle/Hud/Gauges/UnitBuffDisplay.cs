namespace VIDA;

/// <summary>
/// Shows what changes a unit's values, and whom it covers or draws attacks from: one icon at a time, each for a few seconds.
/// </summary>
public class UnitBuffDisplay : Component
{
    public static readonly float DISP_TIME = 3;

    public NodeData[] m_NodeData = [];
    public GameObject? m_Root;
    public UnitBuffDisplayNode? m_NodeRoot;

    private readonly List<Object> m_Objects = [];
    private readonly List<Object> m_DispObjects = [];
    private Unit? m_Owner;
    private float m_Time;
    private Object? m_CurrentObject;

    /// <summary>How a kind of change is shown.</summary>
    [Serializable]
    public class NodeData
    {
        public UnitBuffDisplayNode.BuffType buff;
        public UnitBuffDisplayNode.DispType disp;
        public Sprite? sprite;
    }

    /// <summary>All changes that look the same.</summary>
    public class Object(UnitBuffDisplayNode.Param first)
    {
        public readonly List<UnitBuffDisplayNode.Param> paramlist = [first];
        public readonly UnitBuffDisplayNode.DispType dispType = first.dispType;
        public readonly UnitBuffDisplayNode.EffectType effectType = first.effectType;
        public UnitBuffDisplayNode? node;
    }

    public Object[] objects => [.. m_Objects];

    public void Initiallize(Unit owner) => m_Owner = owner;

    public void Release()
    {
        foreach (var group in m_Objects) GameUtility.DestroyGameObject(group.node);
        m_Objects.Clear();
        m_DispObjects.Clear();
        (m_CurrentObject, m_Owner) = (null, null);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(m_NodeRoot, false);

    protected override void OnEnable() => UpdateBuff();

    protected override void Update()
    {
        m_Owner ??= this.InParents<UnitGauge>()?.GetOwner();
        if (m_Owner is null) return;
        RequestBuff(m_Owner);
        UpdateBuff();
        UpdateNodeDisp();
    }

    protected override void OnDestroy() => Release();

    private Object? Alike(UnitBuffDisplayNode.Param param) =>
        m_Objects.Find(group => group.dispType == param.dispType && group.effectType == param.effectType);

    private void RequestBuff(Unit owner)
    {
        foreach (var buff in owner.BuffAttachments)
        {
            if (buff.IsPassive || IsKnown(buff)) continue;
            foreach (var param in UnitBuffDisplayNode.CreateParams(this, owner, buff))
            {
                if (Alike(param) is { } group) group.paramlist.Add(param);
                else m_Objects.Add(new(param));
            }
        }
        foreach (var param in UnitBuffDisplayNode.CreateOtherParams(this, owner))
            if (Alike(param) is null) m_Objects.Add(new(param));
    }

    private bool IsKnown(BuffAttachment buff)
    {
        foreach (var group in m_Objects)
            foreach (var param in group.paramlist)
                if (param.buff == buff) return true;
        return false;
    }

    private void UpdateBuff()
    {
        m_DispObjects.Clear();
        for (int i = 0; i < m_Objects.Count; i++)
        {
            var group = m_Objects[i];
            group.paramlist.RemoveAll(static param => !param.isAlive);
            if (group.paramlist.Exists(UnitBuffDisplayNode.NeedDispOn)) m_DispObjects.Add(group);
            if (group.paramlist.Count > 0) continue;
            GameUtility.DestroyGameObject(group.node);
            if (m_CurrentObject == group) m_CurrentObject = null;
            m_Objects.RemoveAt(i--);
        }
    }

    private void UpdateNodeDisp()
    {
        if (m_DispObjects.Count == 0) return;
        m_Time += Clock.Delta;
        if (m_CurrentObject is not null && m_Time < DISP_TIME) return;
        int next = m_CurrentObject is null ? 0 : (m_DispObjects.IndexOf(m_CurrentObject) + 1) % m_DispObjects.Count;
        if (m_DispObjects[next] != m_CurrentObject) CreateNode(m_DispObjects[next]);
    }

    private void CreateNode(Object group)
    {
        if (!m_NodeRoot || !m_Root) return;
        GameUtility.DestroyGameObject(m_CurrentObject?.node);
        group.node = Objects.Copy(m_NodeRoot!, m_Root!.Transform);
        group.node.Setup(group.paramlist[0]);
        group.node.GameObject.SetActive(true);
        (m_Time, m_CurrentObject) = (0, group);
    }
}
