/*
 * Keeps the two toggles of a row from being on together. A change of either one runs Refresh,
 * which locks the other, updates the marks and tells FriendRequest to look at its own state again.
 * Whether the player is already a friend comes from Support, or without it from the entry in
 * MultiFuids that has TargetFUID.
 */
namespace VIDA;

/// <summary>Somebody met in a battle, who may be asked for friendship or be blocked, but not both.</summary>
public class FriendWindowItem : Component
{
    public Toggle? toggle;
    public Toggle? block;
    public GameObject? FriendMark;
    public GameObject? BlockMark;
    [NonSerialized] public FlowNode_QuestResultFriendRequest? FriendRequest;
    [NonSerialized] public string TargetFUID = "";
    [NonSerialized] public SupportData? Support;
    [NonSerialized] public bool CanBlock = true;

    private MultiFuid? m_Friend;

    public string FUID => Support?.FUID ?? TargetFUID;
    public bool IsOn => toggle.OrNull()?.IsOn == true;
    public bool IsBlockOn => block.OrNull()?.IsOn == true;

    public bool Interactable
    {
        set => toggle.OrNull()?.Interactable = value;
    }

    /// <summary>
    /// The entry is kept once found, so TargetFUID must be set before the first call. No entry
    /// means no friend, and the next call searches again.
    /// </summary>
    private bool IsFriend => Support?.IsFriend ?? (m_Friend ??= GameManager.Instance.Player.MultiFuids?.Find(known => known.fuid == TargetFUID))?.status == "friend";

    /// <summary>Whoever can be asked for friendship will be, unless the player says otherwise.</summary>
    public void Welcome()
    {
        // A friend starts with the toggle off. Refresh is called directly, because the value may
        // not change and Start may not have connected it yet.
        toggle.OrNull()?.IsOn = !IsFriend && GameManager.Instance.Player.IsRequestFriend();
        Refresh(IsOn);
    }

    /// <summary>
    /// The argument is there to fit Changed and isn't read, since one handler serves both toggles
    /// and needs the state of each.
    /// </summary>
    public void Refresh(bool isOn)
    {
        GameUtility.SetGameObjectActive(FriendMark, IsFriend);
        Interactable = !IsFriend && !IsBlockOn;
        FriendRequest.OrNull()?.SetInteractable();
        if (block.OrNull() is not { } blocker) return;
        blocker.Interactable = !IsOn;
        blocker.GameObject.SetActive(CanBlock);
        RefreshBlockMark(!IsFriend && IsBlockOn);
    }

    public void RefreshBlockMark(bool shown) => GameUtility.SetGameObjectActive(BlockMark, shown);

    protected override void Start()
    {
        toggle.OrNull()?.Changed.Add(Refresh);
        block.OrNull()?.Changed.Add(Refresh);
    }
}
