/*
 * Answers yes-or-no questions about the war for a flow: an input pin starts the check, and one of
 * two output pins carries the answer. Two checks go by the running season, and the last reads the
 * sum that the reward request left in GvGManager.
 */
namespace VIDA;

/// <summary>Whether a war is being fought.</summary>
[NodeType("GvG/GvGOpen", DefaultNodeColor)]
[Pin(PIN_CHECK, "Start Check", PinTypes.Input, 1)]
[Pin(PIN_OPEN, "GvG Open", PinTypes.Output, 101)]
[Pin(PIN_CLOSED, "GvG Close", PinTypes.Output, 102)]
public class Flownode_GvGSchedule : FlowNode
{
    public const int PIN_CHECK = 1, PIN_OPEN = 101, PIN_CLOSED = 102;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_CHECK) ActivateOutputLinks(GvGPeriodParam.GetGvGPeriod() is null ? PIN_CLOSED : PIN_OPEN);
    }
}

/// <summary>Whether the player sees the running season for the first time on this device.</summary>
[NodeType("GvG/GvGNowPeriodFirst", DefaultNodeColor)]
[Pin(PIN_CHECK, "IsFirstTime", PinTypes.Input, 1)]
[Pin(PIN_YES, "Yes", PinTypes.Output, 101)]
[Pin(PIN_NO, "No", PinTypes.Output, 102)]
public class Flownode_GvGNowPeriodFirst : FlowNode
{
    public const int PIN_CHECK = 1, PIN_YES = 101, PIN_NO = 102;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_CHECK) return;
        // Relies on ids that rise from season to season. With 4 stored, season 5 is new and 5 is
        // saved, so the next check says no. Without a running season the answer is no and nothing
        // is stored.
        bool isNew = GvGPeriodParam.GetGvGPeriod() is { } season && PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_GVG_PERIOD) < season.Id;
        if (isNew) PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_GVG_PERIOD, GvGPeriodParam.GetGvGPeriod()!.Id, IsSave: true);
        ActivateOutputLinks(isNew ? PIN_YES : PIN_NO);
    }
}

/// <summary>Whether the last days have brought the player anything.</summary>
[Pin(PIN_CHECK, "報酬はあるか？", PinTypes.Input, 1)]
[Pin(PIN_SOME, "結果あり", PinTypes.Output, 100)]
[Pin(PIN_NONE, "結果なし", PinTypes.Output, 101)]
public class GvGResultReward : GvGScreen
{
    public const int PIN_CHECK = 1, PIN_SOME = 100, PIN_NONE = 101;

    public override void Activated(int pinID)
    {
        // A missing manager counts as no reward.
        if (pinID == PIN_CHECK) Fire(GvGManager.Instance?.ResultReward is null ? PIN_NONE : PIN_SOME);
    }
}
