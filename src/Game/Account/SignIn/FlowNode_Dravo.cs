/*
 * Acts on the linking state that GameManager already holds, without asking the server. The first
 * node hides its target or hands the state to an animator, then goes on through its single output;
 * the second only chooses among three outputs. Both treat a state other than Synchronized and
 * NotSynchronized as one case: no linking to offer.
 */
using static VIDA.ReqDravoAuth;

namespace VIDA;

/// <summary>Shows on a button whether the branded account is linked, or hides it where there is none.</summary>
[NodeType("DravoID/DravoBtn", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input, 0)]
[Pin(1, "Output", PinTypes.Output, 1)]
public class FlowNode_DravoBtn : FlowNode
{
    public string ParameterName = "authStatus";
    public GameObject Target;
    public bool UpdateAnimator;

    public override void OnActivate(int pinID)
    {
        var status = GameManager.Instance.AuthStatus;
        if (status is not (eAuthStatus.Synchronized or eAuthStatus.NotSynchronized))
        {
            // The node's own object stands in for a missing Target only when looking for an
            // animator; it is not hidden.
            if (Target) Target.SetActive(false);
        }
        else if ((Target ? Target : GameObject).Get<Animator>() is { } animator)
        {
            // The animator gets the bare number, so its transitions depend on the numeric values
            // of eAuthStatus.
            animator.SetInt(ParameterName, (int)status);
            if (UpdateAnimator) animator.Advance(0);
        }
        ActivateOutputLinks(1);
    }
}

[NodeType("DravoID/DravoStatus", DefaultNodeColor)]
[Pin(PIN_ID_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_ID_DISABLE, "非表示", PinTypes.Output, 1)]
[Pin(PIN_ID_NOT_SYNCHRONIZED, "未連携", PinTypes.Output, 2)]
[Pin(PIN_ID_SYNCHRONIZED, "連携済み", PinTypes.Output, 3)]
public class FlowNode_DravoStatus : FlowNode
{
    public const int PIN_ID_INPUT = 1;
    public const int PIN_ID_DISABLE = 2;
    public const int PIN_ID_NOT_SYNCHRONIZED = 3;
    public const int PIN_ID_SYNCHRONIZED = 4;

    public override void OnActivate(int pinID) => ActivateOutputLinks(GameManager.Instance.AuthStatus switch
    {
        eAuthStatus.Synchronized => PIN_ID_SYNCHRONIZED,
        eAuthStatus.NotSynchronized => PIN_ID_NOT_SYNCHRONIZED,
        _ => PIN_ID_DISABLE,
    });
}
