namespace VIDA;

[NodeType("System/PlayerPrefs/Utility", 0xFF4444)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_PlayerPrefs : FlowNode
{
    public Type mType;
    public string mName = "";
    public bool mIsSave = true;
    public int mIntParam;
    public float mFloatParam;
    public string mStringParam = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        switch (mType)
        {
            case Type.Delete: PlayerPrefsUtility.DeleteKey(mName); break;
            case Type.Int: PlayerPrefsUtility.SetInt(mName, mIntParam, mIsSave); break;
            case Type.Float: PlayerPrefsUtility.SetFloat(mName, mFloatParam, mIsSave); break;
            case Type.String: PlayerPrefsUtility.SetString(mName, mStringParam, mIsSave); break;
        }
        ActivateOutputLinks(1);
    }

    public enum Type
    {
        Delete = 0,
        Int = 1,
        Float = 2,
        String = 3,
    }
}
