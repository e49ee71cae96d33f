/*
 * Writes the node's ticked choices into global settings and then goes on; a pair with neither box
 * ticked leaves its setting as it was.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Decides for all requests how they are written, and whether master data is read packed.</summary>
[NodeType("System/SetSerializeCompressMethod", DefaultNodeColor)]
[Pin(PINID_IN, "In", PinTypes.Input, 0)]
[Pin(PINID_OUT, "Out", PinTypes.Output, 1)]
public class FlowNode_SetSerializeCompressMethod : FlowNode
{
    public const int PINID_IN = 0;
    public const int PINID_OUT = 1;

    public ESerializeCompressMethod Method;
    public bool SetMethod;

    /// <summary>Requests choose for themselves again.</summary>
    public bool UnsetMethod;
    public bool EncryptionOn;
    public bool EncryptionOff;
    public bool MsgPackMDOn;
    public bool MsgPackMDOff;

    public override void OnActivate(int pinID)
    {
        if (pinID != PINID_IN) return;
        // Unset wins if both are ticked: Method is still stored, but the flag says that no node
        // chose it.
        if (SetMethod || UnsetMethod) (GlobalVars.SelectedSerializeCompressMethod, GlobalVars.SelectedSerializeCompressMethodWasNodeSet) = (Method, !UnsetMethod);
        // Off wins over On, here and in the next line: both ticked gives false, On alone gives
        // true.
        if (EncryptionOn || EncryptionOff) GameUtility.Config_UseEncryption.Value = !EncryptionOff;
        if (MsgPackMDOn || MsgPackMDOff) GameUtility.Config_UseSerializedParams.Value = !MsgPackMDOff;
        ActivateOutputLinks(PINID_OUT);
    }
}
