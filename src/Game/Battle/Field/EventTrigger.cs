/*
 * Turns the raw record of a map event into a typed trigger and duplicates such triggers.
 * Deserialize casts three number codes to enums and takes over text, number, count and tag. Setup
 * and CopyTo write these values into an existing object, so its Count can then change without
 * touching the source.
 */
namespace VIDA;

public sealed class JSON_EventTrigger
{
    public int trg;
    public int type;
    public int detail;
    public string val = "";
    public string sval = "";
    public int ival;
    public int cnt;
    public string tag = "";
}

/// <summary>What a placed unit sets off, and when.</summary>
public sealed partial class EventTrigger
{
    private EEventTrigger mTrigger;
    private EEventType mEventType;
    private EEventGimmick mGimmickType;
    private string? mStrValue;
    private int mIntValue;
    private int mCount;
    private string? mTag;

    public EEventTrigger Trigger => mTrigger;
    public EEventType EventType => mEventType;
    public EEventGimmick GimmickType => mGimmickType;
    public string? StrValue => mStrValue;
    public int IntValue => mIntValue;
    public int Count { get => mCount; set => mCount = value; }
    public string? Tag => mTag;

    /// <summary>The unit leaves the map when this comes true.</summary>
    public bool IsTriggerWithdraw => mTrigger is >= EEventTrigger.WdHpDownRate and <= EEventTrigger.WdUsedSkill;

    /// <summary>
    /// Returns false on null and leaves the fields as they were. The casts accept any number, so a
    /// code without an enum member is stored as it is.
    /// </summary>
    public bool Deserialize(JSON_EventTrigger? json)
    {
        if (json is null) return false;
        (mTrigger, mEventType, mGimmickType) = ((EEventTrigger)json.trg, (EEventType)json.type, (EEventGimmick)json.detail);
        mStrValue = json.sval;
        mIntValue = json.ival;
        mCount = json.cnt;
        mTag = json.tag;
        return true;
    }

    /// <summary>
    /// Runs the source's CopyTo on this object, so both directions share one list of fields.
    /// </summary>
    public void Setup(EventTrigger src) => src.CopyTo(this);

    public void CopyTo(EventTrigger dsc)
    {
        (dsc.mTrigger, dsc.mEventType, dsc.mGimmickType) = (mTrigger, mEventType, mGimmickType);
        dsc.mStrValue = mStrValue;
        dsc.mIntValue = mIntValue;
        dsc.mCount = mCount;
        dsc.mTag = mTag;
    }
}
