namespace VIDA;

/// <summary>A thing that pops out of a chest and flies to the counter of treasures.</summary>
public class DropItemEffect : Component
{
    public const string TREASURE_OBJECT_NAME = "UI_TREASURE";

    private const string OpenState = "open";
    private const float FirstScale = 0.3f;
    private const float LastScale = 0.5f;
    private const float Rise = 25;

    /// <summary>How much faster it flies after each second.</summary>
    public float Acceleration = 1;

    /// <summary>Seconds from its appearance until it flies.</summary>
    public float Delay = 1;
    public float OpenWait = 0.2f;
    public float PopSpeed = 1;

    private State m_State = State.SETUP;
    private DropItemIcon? m_ItemIcon;
    private Animator? m_EndAnimator;
    private float m_Speed;
    private float m_PopSpeed;
    private float m_ScaleSpeed;
    private float m_DeleteDelay = 1;

    private enum State
    {
        NONE = 0,
        SETUP = 1,
        OPEN = 2,
        POPUP = 3,
        MOVE = 4,
        END = 5,
        DELETE = 6,
    }

    public RectTransform? TargetRect { get; private set; }

    public Unit? DropOwner { get; set; }

    public Unit.DropItem? DropItem { private get; set; }

    public void SetItem(Unit.DropItem item) => DropItem = item;

    public void Hide() => ShowChildren(false);

    public void Show()
    {
        ShowChildren(true);
        if (m_ItemIcon.OrNull() is { IsSecret: true } icon) GameUtility.SetGameObjectActive(icon.SecretAmount, false);
    }

    protected override void Start() => Hide();

    protected override void Update()
    {
        switch (m_State)
        {
            case State.SETUP:
                Setup();
                break;
            case State.OPEN when !TargetRect:
                SimpleEvent.Send(TreasureEvent.GROUP, "DropItemEffect.End", this);
                Objects.Destroy(GameObject);
                m_State = State.NONE;
                break;
            case State.OPEN:
                OpenWait -= Clock.Delta;
                if (OpenWait > 0) break;
                Show();
                m_State = State.POPUP;
                break;
            case State.POPUP:
                Pop();
                break;
            case State.MOVE:
                Fly();
                break;
            case State.END:
                Arrive();
                break;
            case State.DELETE:
                m_DeleteDelay -= Clock.Delta;
                if (m_DeleteDelay >= 0) break;
                Objects.Destroy(GameObject);
                m_State = State.NONE;
                break;
        }
    }

    private void Setup()
    {
        var counter = GameObjectID.FindGameObject(TREASURE_OBJECT_NAME);
        if (counter is null) DebugUtility.LogError("UI_TREASUREが見つかりませんでした。");
        TargetRect = counter?.Transform as RectTransform;
        m_EndAnimator = counter?.Get<Animator>();
        m_ItemIcon = this.Get<DropItemIcon>();
        if (DropItem?.itemParam is { } item) DataSource.Bind(GameObject, item);
        else if (DropItem?.conceptCardParam is { } card) DataSource.Bind(GameObject, card);
        if (m_ItemIcon.OrNull() is { } icon && DropItem is { } drop)
        {
            if (drop.is_secret) icon.IsSecret = true;
            GameParameter.UpdateAll(GameObject);
            GameUtility.SetText(icon.Num, drop.num);
        }
        Transform.LocalScale = new(FirstScale, FirstScale, 1);
        Transform.Position += Vector3.UnitY * Rise;
        m_State = State.OPEN;
    }

    private void Pop()
    {
        Delay -= Clock.Delta;
        m_PopSpeed += PopSpeed * Clock.Delta;
        var scale = Transform.LocalScale;
        if (scale.X + m_PopSpeed < 1)
        {
            Transform.LocalScale = scale + new Vector3(m_PopSpeed, m_PopSpeed, 0);
            Transform.LocalPosition += Vector3.UnitY * Math.Min(m_PopSpeed * 100, Rise);
            return;
        }
        Transform.LocalScale = Vector3.One;
        if (Delay < 0) m_State = State.MOVE;
    }

    private void Fly()
    {
        m_Speed += Acceleration * Clock.Delta;
        var size = TargetRect!.Rect.Size;
        var goal = TargetRect.Position + new Vector3(-0.8f * size.X, 0.5f * size.Y, 0);
        var way = goal - Transform.Position;
        float distance = way.Length();
        if (m_Speed < distance)
        {
            Transform.Position += way / distance * m_Speed;
            m_ScaleSpeed += Clock.Delta;
            if (Transform.LocalScale.X - m_ScaleSpeed > LastScale) Transform.LocalScale -= new Vector3(m_ScaleSpeed, m_ScaleSpeed, 0);
            return;
        }
        Transform.Position = goal;
        Hide();
        m_State = State.END;
    }

    private void Arrive()
    {
        SimpleEvent.Send(TreasureEvent.GROUP, "DropItemEffect.End", this);
        if (m_EndAnimator.OrNull() is { } animator)
        {
            if (animator.GetBool(OpenState)) animator.Play(OpenState);
            else animator.SetBool(OpenState, true);
        }
        m_DeleteDelay = 0.1f;
        m_State = State.DELETE;
    }

    private void ShowChildren(bool on)
    {
        for (int i = 0; i < Transform.ChildCount; i++) Transform.Child(i).GameObject.SetActive(on);
    }
}
