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
