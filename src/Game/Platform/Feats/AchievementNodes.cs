namespace VIDA;

/// <summary>Behind the button that shows the player's feats, or signs in first.</summary>
public class AchievementBridge : Component
{
    public void OnClick()
    {
        if (!GameCenterManager.IsAuth())
        {
            GameCenterManager.ReAuth();
            return;
        }
        GameManager.GetInstanceIfInitialized()?.Player.UpdateAchievementTrophyStates();
        GameCenterManager.ShowAchievement();
    }
}

/// <summary>Reports all titles of the player as feats.</summary>
[NodeType("System/UpdateAchievements", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output)]
public class FlowNode_UpdateAchievements : RequestNode<Json_ResAwardList>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 11;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqAwardList(ResponseCallback);

    protected override void Take(Json_ResAwardList body)
    {
        if (body.awards is null) Outcome = PIN_OUT_FAILURE;
        foreach (string title in body.awards ?? [])
            if (!string.IsNullOrEmpty(title)) GameCenterManager.SendAchievementProgress(title);
    }
}

/// <summary>Fires when the player signs in to the platform's service, or out of it.</summary>
[NodeType("Achievement/Status", DefaultNodeColor)]
[Pin(PIN_OUT_SIGNED_IN, "Turn Auth True", PinTypes.Output)]
[Pin(PIN_OUT_SIGNED_OUT, "Turn Auth False", PinTypes.Output)]
public class FlowNode_AchievementStatus : FlowNodePersistent
{
    public const int PIN_OUT_SIGNED_IN = 1, PIN_OUT_SIGNED_OUT = 2;

    private bool mIsAuth;

    public override void OnActivate(int pinID)
    {
    }

    protected override void Update()
    {
        if (GameCenterManager.IsAuth() == mIsAuth) return;
        mIsAuth = !mIsAuth;
        ActivateOutputLinks(mIsAuth ? PIN_OUT_SIGNED_IN : PIN_OUT_SIGNED_OUT);
    }
}
