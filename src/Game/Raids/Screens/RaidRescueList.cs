namespace VIDA;

/// <summary>Those who call for help, as far as the player is up to their bosses.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_OPEN_POPUP, "Open Popup", PinTypes.Output, 101)]
public class RaidRescueList : GuildScreen
{
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_OPEN_POPUP = 101;

    public RaidRescueListItem mItem;
    public Button mUpdateButton;

    private static RaidManager Raid => RaidManager.Instance!;

    /// <summary>The highest level whose calls the player hears. Each of the rule's levels opens the next one.</summary>
    private static int HighestLevel => Rules.RaidRescueLevels switch
    {
        [var first, ..] when Player.Lv <= first => 0,
        [_, var second, var third] when Player.Lv <= second => third,
        [_, var second, var third] when Player.Lv <= third => third + (third - second),
        _ => Master.GetPlayerLevelCap(),
    };

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_INIT) return;
        int highest = HighestLevel;
        mItem.Repeat(Raid.RaidRescueMemberList.Index().Where(call => call.Item.Lv <= highest), static (row, call) => row.Setup(call.Index, call.Item));
        mUpdateButton.Interactable = false;
    }

    public void ListClick(GameObject row)
    {
        Raid.SetRescueIndex(row.Get<RaidRescueListItem>()!.Index);
        Fire(PIN_OUTPUT_OPEN_POPUP);
    }

    protected override void Update() => mUpdateButton.Interactable = RaidManager.Instance is { RescueListIsRefreshable: true };
}

/// <summary>A call for help.</summary>
public class RaidRescueListItem : Component
{
    /// <summary>Its place among all calls, of which the player may not hear some.</summary>
    public int Index { get; private set; }

    public void Setup(int index, RaidRescueMember member)
    {
        Index = index;
        DataSource.Bind(GameObject, member);
        DataSource.Bind(GameObject, member.Boss);
    }
}

/// <summary>Whom a call for help goes to: guild, friends, both, or else everybody.</summary>
[Pin(1, "Set", PinTypes.Input, 1)]
[Pin(101, "Finish", PinTypes.Output, 101)]
public class RaidRescueRequestOption : GuildScreen
{
    public Toggle mGuild, mFriend, mAll;

    private bool mWasAll = true;

    public override void Activated(int pinID)
    {
        if (pinID != 1) return;
        (RaidManager.Instance!.RescueReqOptionGuild, RaidManager.Instance.RescueReqOptionFriend) = (mGuild.IsOn, mFriend.IsOn);
        Fire(101);
    }

    protected override void Update()
    {
        bool isNarrowed = mGuild.IsOn || mFriend.IsOn;
        if (mAll.IsOn && !mWasAll && isNarrowed) mGuild.IsOn = mFriend.IsOn = false;
        else mAll.IsOn = !isNarrowed;
        mWasAll = mAll.IsOn;
    }
}
