namespace VIDA;

[NodeType("System/クリティカルセクション", 0xFF0000)]
[Pin(PINID_ENTER, "Enter", PinTypes.Input, PINID_ENTER)]
[Pin(PINID_LEAVE, "Leave", PinTypes.Input, PINID_LEAVE)]
[Pin(PINID_WAIT, "Wait", PinTypes.Input, PINID_WAIT)]
[Pin(PINID_OUT, "Out", PinTypes.Output, PINID_OUT)]
[Pin(PINID_FINISHED, "Finished", PinTypes.Output, PINID_FINISHED)]
public class FlowNode_CriticalSection : FlowNode
{
    public const int PINID_ENTER = 0;
    public const int PINID_LEAVE = 1;
    public const int PINID_WAIT = 2;
    public const int PINID_OUT = 10;
    public const int PINID_FINISHED = 11;

    public CriticalSections Mask = CriticalSections.Default;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PINID_ENTER:
                CriticalSection.Enter(Mask);
                ActivateOutputLinks(PINID_OUT);
                break;
            case PINID_LEAVE:
                CriticalSection.Leave(Mask);
                ActivateOutputLinks(PINID_OUT);
                break;
            case PINID_WAIT:
                Enabled = true;
                break;
        }
    }

    protected override void Update()
    {
        if (CriticalSection.IsActive) return;
        Enabled = false;
        ActivateOutputLinks(PINID_FINISHED);
    }
}
