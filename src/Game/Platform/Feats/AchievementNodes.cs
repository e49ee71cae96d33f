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
[Pin(0, "Request", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
[Pin(11, "Failure", PinTypes.Output)]
public class FlowNode_UpdateAchievements : RequestNode<Json_ResAwardList>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqAwardList(ResponseCallback);

    protected override void Take(Json_ResAwardList body)
    {
        if (body.awards is null) Outcome = 11;
        foreach (string title in body.awards ?? [])
            if (!string.IsNullOrEmpty(title)) GameCenterManager.SendAchievementProgress(title);
    }
}

/// <summary>Fires when the player signs in to the platform's service, or out of it.</summary>
[NodeType("Achievement/Status", DefaultNodeColor)]
[Pin(1, "Turn Auth True", PinTypes.Output)]
[Pin(2, "Turn Auth False", PinTypes.Output)]
public class FlowNode_AchievementStatus : FlowNodePersistent
{
    private bool mIsAuth;

    public override void OnActivate(int pinID)
    {
    }

    protected override void Update()
    {
        if (GameCenterManager.IsAuth() == mIsAuth) return;
        mIsAuth = !mIsAuth;
        ActivateOutputLinks(mIsAuth ? 1 : 2);
    }
}
