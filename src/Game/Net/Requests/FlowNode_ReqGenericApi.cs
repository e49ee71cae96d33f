/*
 * Calls an API by name and branches the graph on how a value set in the node compares with the one
 * in the answer. The input pin is also the operator: OnActivate stores it in mPinId, and
 * OnSuccess, Compare and Holds read it once the answer is there. Compare picks the type of value,
 * and Holds turns an ordering into yes or no.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Calls an API and compares a value of its own with what comes back.</summary>
[NodeType("System/WebApi/Generic", DefaultNodeColor)]
[Pin(PIN_REQUEST_ONLY, "Request Only(API呼び出しに成功すると常にTrueを出力)", PinTypes.Input, 0)]
[Pin(PIN_EQUAL, "==", PinTypes.Input, 100)]
[Pin(PIN_UNEQUAL, "!=", PinTypes.Input, 101)]
[Pin(PIN_LESS, "<", PinTypes.Input, 102)]
[Pin(PIN_AT_MOST, "<=", PinTypes.Input, 103)]
[Pin(PIN_MORE, ">", PinTypes.Input, 104)]
[Pin(PIN_AT_LEAST, ">=", PinTypes.Input, 105)]
[Pin(PIN_TRUE, "True", PinTypes.Output, PIN_TRUE)]
[Pin(PIN_FALSE, "False", PinTypes.Output, PIN_FALSE)]
public class FlowNode_ReqGenericApi : FlowNode_Network
{
    /// <summary>
    /// The operators must stay one unbroken range from PIN_EQUAL to PIN_AT_LEAST, because
    /// OnActivate checks only its two ends.
    /// </summary>
    public const int PIN_REQUEST_ONLY = 0, PIN_EQUAL = 100, PIN_UNEQUAL = 101, PIN_LESS = 102, PIN_AT_MOST = 103, PIN_MORE = 104, PIN_AT_LEAST = 105;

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
        if (pinID is not (PIN_REQUEST_ONLY or >= PIN_EQUAL and <= PIN_AT_LEAST)) DebugUtility.LogError("[" + pinID + "] は不正なInputです");
        else if (string.IsNullOrEmpty(ApiName)) DebugUtility.LogError("ApiNameが空です");
        else
        {
            mPinId = pinID;
            ExecRequest(new ReqGeneric(ApiName, ResponseCallback));
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        // A missing result is accepted only for PIN_REQUEST_ONLY, where Compare returns before it
        // touches the argument. That is why the null-forgiving call below holds.
        if (ReadBody<JSON_Response>(www) is not { } answer || answer.result is null && mPinId != PIN_REQUEST_ONLY)
        {
            OnRetry();
            return;
        }
        VIDA.Network.RemoveAPI();
        // When Compare gives null, neither output fires.
        if (Compare(answer.result!) is { } holds) ActivateOutputLinks(holds ? PIN_TRUE : PIN_FALSE);
    }

    /// <summary>Null when the values can't be compared like that.</summary>
    private bool? Compare(JSON_ResponseContents result)
    {
        if (mPinId == PIN_REQUEST_ONLY) return true;
        switch (Compare_Target)
        {
            case CompareTarget.Number:
                // The node's value stands on the left. With Number 5, an answer of 8 and the pin
                // "<", CompareTo is negative and the result is true.
                return Holds(Number.CompareTo(result.number));
            case CompareTarget.Time:
                // A Time that can't be parsed gives false for whichever operator was chosen, "!="
                // included.
                return DateTime.TryParse(Time, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out var time) &&
                    Holds(TimeManager.FromDateTime(time).CompareTo(result.time));
            case CompareTarget.Text when mPinId is PIN_EQUAL or PIN_UNEQUAL:
                // Reads as (Text == result.text) == (pin is "=="). For "a" and "b" on "!=" that is
                // false == false, so true. Case counts.
                return Text == result.text == (mPinId == PIN_EQUAL);
            case CompareTarget.Text:
                DebugUtility.LogError("文字列 \"" + Text + "\" に対して == と != 以外の比較を行なおうとしています");
                return null;
            default:
                return false;
        }
    }

    /// <summary>
    /// The last arm stands for PIN_AT_LEAST, as OnActivate and Compare let no other pin get here. A
    /// new operator needs an arm of its own.
    /// </summary>
    private bool Holds(int order) => mPinId switch
    {
        PIN_EQUAL => order == 0,
        PIN_UNEQUAL => order != 0,
        PIN_LESS => order < 0,
        PIN_AT_MOST => order <= 0,
        PIN_MORE => order > 0,
        _ => order >= 0,
    };

    public class JSON_Response
    {
        public JSON_ResponseContents result;
    }

    /// <summary>
    /// Compare reads just the field that Compare_Target selects, so the others may stay unset.
    /// </summary>
    public class JSON_ResponseContents
    {
        public string text;
        public int number;
        public long time;
    }
}
