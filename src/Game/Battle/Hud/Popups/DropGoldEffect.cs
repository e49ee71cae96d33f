namespace VIDA;

/// <summary>Coins that burst out of a chest. They count at once.</summary>
public class DropGoldEffect : Component
{
    public const string GOLD_OBJECT_NAME = "UI_GOLD";

    [NonSerialized] public int Gold;

    /// <summary>The counter that shows them.</summary>
    public RectTransform? TargetRect { get; private set; }

    public Unit? DropOwner { get; set; }

    protected override void Start()
    {
        TargetRect = GameObjectID.FindGameObject(GOLD_OBJECT_NAME)?.Transform as RectTransform;
        SimpleEvent.Send(TreasureEvent.GROUP, "DropGoldEffect.End", this);
        GameObject.RequireComponent<OneShotParticle>();
    }
}
