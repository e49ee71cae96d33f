namespace VIDA;

// Screens were made for several platforms and stores. They go the way of the first; a desktop needs none of its own.

[NodeType("System/Platform", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0)]
[Pin(PIN_PLATFORM_IOS, "iOS", PinTypes.Output, PIN_PLATFORM_IOS)]
[Pin(PIN_PLATFORM_ANDROID, "Android", PinTypes.Output, PIN_PLATFORM_ANDROID)]
[Pin(PIN_PLATFORM_DMM, "DMM", PinTypes.Output, PIN_PLATFORM_DMM)]
[Pin(PIN_PLATFORM_EDITOR, "EDITOR", PinTypes.Output, PIN_PLATFORM_EDITOR)]
public class FlowNode_Platform : FlowNode
{
    public const int PIN_PLATFORM_IOS = 101;
    public const int PIN_PLATFORM_ANDROID = 102;
    public const int PIN_PLATFORM_DMM = 103;
    public const int PIN_PLATFORM_EDITOR = 104;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) ActivateOutputLinks(PIN_PLATFORM_ANDROID);
    }
}

[NodeType("System/SwitchStore", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_PLATFORM_IOS, "iOS", PinTypes.Output, PIN_PLATFORM_IOS)]
[Pin(PIN_PLATFORM_GOOGLE, "GooglePlay", PinTypes.Output, PIN_PLATFORM_GOOGLE)]
[Pin(PIN_PLATFORM_DMM, "DMM", PinTypes.Output, PIN_PLATFORM_DMM)]
[Pin(PIN_PLATFORM_AU, "AU", PinTypes.Output, PIN_PLATFORM_AU)]
[Pin(PIN_PLATFORM_EDITOR, "EDITOR", PinTypes.Output, PIN_PLATFORM_EDITOR)]
public class FlowNode_SwitchStore : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_PLATFORM_IOS = 101;
    public const int PIN_PLATFORM_GOOGLE = 102;
    public const int PIN_PLATFORM_DMM = 103;
    public const int PIN_PLATFORM_AU = 104;
    public const int PIN_PLATFORM_EDITOR = 105;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT) ActivateOutputLinks(PIN_PLATFORM_GOOGLE);
    }
}

[NodeType("System/PurchasingPlatformCheck", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "check", PinTypes.Input, 0)]
[Pin(PIN_OUT_GOOGLE, "Google", PinTypes.Output, 1)]
[Pin(PIN_OUT_AMAZON, "Amazon", PinTypes.Output, 2)]
[Pin(PIN_OUT_IOS, "IOS", PinTypes.Output, 3)]
[Pin(PIN_OUT_MOL, "MOL", PinTypes.Output, 4)]
[Pin(PIN_OUT_FLEXION, "Flexion", PinTypes.Output, 5)]
public class FlowNode_PurchasingPlatformCheck : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_GOOGLE = 1, PIN_OUT_AMAZON = 2, PIN_OUT_IOS = 3, PIN_OUT_MOL = 4, PIN_OUT_FLEXION = 5;

    public const PURCHASINGPLATFORM PURCHASE_PLATFORM = PURCHASINGPLATFORM.GOOGLE;

    public enum PURCHASINGPLATFORM
    {
        IOS = 0,
        GOOGLE = 1,
        AMAZON = 2,
        MOL = 3,
        FLEXION = 4,
    }

    public override void OnActivate(int pinID) => ActivateOutputLinks(PURCHASE_PLATFORM switch
    {
        PURCHASINGPLATFORM.GOOGLE => PIN_OUT_GOOGLE,
        PURCHASINGPLATFORM.AMAZON => PIN_OUT_AMAZON,
        PURCHASINGPLATFORM.IOS => PIN_OUT_IOS,
        PURCHASINGPLATFORM.MOL => PIN_OUT_MOL,
        _ => PIN_OUT_FLEXION,
    });
}
