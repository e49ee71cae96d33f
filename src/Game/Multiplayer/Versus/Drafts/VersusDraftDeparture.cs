using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Says that the other side has left the draft. Chance goes on in its place, so nothing else would show it.</summary>
public class VersusDraftDeparture : Component
{
    public GameObject? Words;

    private bool hasFaced;

    protected override void Update()
    {
        hasFaced |= !VersusDraftList.IsAlone;
        GameUtility.SetGameObjectActive(Words, hasFaced && VersusDraftList.IsAlone && PhotonManager.IsInRoom);
    }
}

/// <summary>Tells once that the player has lost the room, and with it the other side. Who picks alone needs none.</summary>
[Pin(1, "Lost", Output)]
public class FlowNode_MP_OnDraftLost : FlowNodePersistent
{
    public override void OnActivate(int pinID)
    {
    }

    protected override void Update()
    {
        if (PhotonManager.IsInRoom || VersusDraftList.IsAlone) return;
        Enabled = false;
        ActivateOutputLinks(1);
    }
}
