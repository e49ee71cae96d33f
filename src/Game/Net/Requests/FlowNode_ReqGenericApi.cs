using System.Globalization;

namespace VIDA;

/// <summary>Calls an API and compares a value of its own with what comes back.</summary>
[NodeType("System/WebApi/Generic", DefaultNodeColor)]
[Pin(0, "Request Only(API呼び出しに成功すると常にTrueを出力)", PinTypes.Input, 0)]
[Pin(100, "==", PinTypes.Input, 100)]
[Pin(101, "!=", PinTypes.Input, 101)]
[Pin(102, "<", PinTypes.Input, 102)]
[Pin(103, "<=", PinTypes.Input, 103)]
[Pin(104, ">", PinTypes.Input, 104)]
[Pin(105, ">=", PinTypes.Input, 105)]
[Pin(PIN_TRUE, "True", PinTypes.Output, PIN_TRUE)]
[Pin(PIN_FALSE, "False", PinTypes.Output, PIN_FALSE)]
public class FlowNode_ReqGenericApi : FlowNode_Network
{
    public enum CompareTarget
    {
        Text = 0,
        Number = 1,
        Time = 2,
    }

    private const int PIN_TRUE = 1000, PIN_FALSE = 1001;

    public string ApiName;
    public CompareTarget Compare_Target;
    public string Text;
    public int Number;
    public string Time = "2018/01/01 15:00:00";
    private int mPinId;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or >= 100 and <= 105)) DebugUtility.LogError("[" + pinID + "] は不正なInputです");
        else if (string.IsNullOrEmpty(ApiName)) DebugUtility.LogError("ApiNameが空です");
        else
        {
            mPinId = pinID;
            ExecRequest(new ReqGeneric(ApiName, ResponseCallback));
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<JSON_Response>(www) is not { } answer || answer.result is null && mPinId != 0)
        {
            OnRetry();
            return;
        }
        VIDA.Network.RemoveAPI();
        if (Compare(answer.result!) is { } holds) ActivateOutputLinks(holds ? PIN_TRUE : PIN_FALSE);
    }

    /// <summary>Null when the values can't be compared like that.</summary>
    private bool? Compare(JSON_ResponseContents result)
    {
        if (mPinId == 0) return true;
        switch (Compare_Target)
        {
            case CompareTarget.Number:
                return Holds(Number.CompareTo(result.number));
            case CompareTarget.Time:
                return DateTime.TryParse(Time, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out var time) &&
                    Holds(TimeManager.FromDateTime(time).CompareTo(result.time));
            case CompareTarget.Text when mPinId is 100 or 101:
                return Text == result.text == (mPinId == 100);
            case CompareTarget.Text:
                DebugUtility.LogError("文字列 \"" + Text + "\" に対して == と != 以外の比較を行なおうとしています");
                return null;
            default:
                return false;
        }
    }

    private bool Holds(int order) => mPinId switch
    {
        100 => order == 0,
        101 => order != 0,
        102 => order < 0,
        103 => order <= 0,
        104 => order > 0,
        _ => order >= 0,
    };

    public class JSON_Response
    {
        public JSON_ResponseContents result;
    }

    public class JSON_ResponseContents
    {
        public string text;
        public int number;
        public long time;
    }
}
