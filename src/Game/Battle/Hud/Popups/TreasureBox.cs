namespace VIDA;

/// <summary>A chest on the map that opens, lets out what somebody carried, and goes.</summary>
public class TreasureBox : Component
{
    public AnimationClip? OpenAnimation;
    public float DropDelay = 1;
    public float GoldDelay = 1;
    public Vector3 DropOffset;

    private DropItemEffect? mDropItem;
    private DropGoldEffect? mDropGold;
    private bool mDropSpawned;
    private bool mOpened;

    public Unit? owner { get; set; }

    public bool IsPlaying => this.Get<ClipPlayer>() is { IsPlaying: true };

    public void Open(Unit.DropItem? item, DropItemEffect? itemTemplate, int gold, DropGoldEffect? goldTemplate)
    {
        if (OpenAnimation && this.Get<ClipPlayer>() is { } player)
        {
            player.Add(OpenAnimation!, OpenAnimation!.Name);
            player.Play(OpenAnimation.Name);
        }
        mOpened = true;
        if (gold > 0 && goldTemplate)
        {
            mDropGold = Objects.Copy(goldTemplate!, Transform.Position, Quaternion.Identity);
            (mDropGold.DropOwner, mDropGold.Gold) = (owner, gold);
            mDropGold.GameObject.SetActive(false);
        }
        if (item is null || !itemTemplate) return;
        mDropItem = Objects.Copy(itemTemplate!);
        SceneBattle.Popup2D(mDropItem.GameObject, Transform.Position + DropOffset);
        (mDropItem.DropOwner, mDropItem.DropItem) = (owner, item);
        mDropItem.GameObject.SetActive(false);
    }

    protected override void Update()
    {
        if (!mOpened) return;
        if (mDropItem && !mDropSpawned)
        {
            DropDelay -= Clock.Delta;
            if (mDropSpawned = DropDelay <= 0) mDropItem!.GameObject.SetActive(true);
        }
        if (mDropGold)
        {
            GoldDelay -= Clock.Delta;
            if (GoldDelay <= 0)
            {
                mDropGold!.GameObject.SetActive(true);
                mDropGold = null;
            }
        }
        if (!IsPlaying && !mDropGold && !mDropItem) Objects.Destroy(GameObject);
    }

    protected override void OnDestroy()
    {
        GameUtility.DestroyGameObject(mDropItem);
        GameUtility.DestroyGameObject(mDropGold);
    }
}
