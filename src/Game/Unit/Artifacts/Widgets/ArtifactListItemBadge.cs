/*
 * Looks up where the bound thing is in use and rotates the badges that apply. UpdateValue asks the
 * subclass through IsUsedIn and rebuilds m_DispOn; Update then only moves the index on.
 */
namespace VIDA;

/// <summary>Marks that say where a thing is in use. When several apply, they take turns.</summary>
public abstract class UseBadges : Component, IGameParameter
{
    private const float CHANGE_INTERBAL = 2;

    public GameObject? m_Badge, m_Arena, m_Support, m_GvG;

    private List<GameObject> m_DispOn = [];
    private int m_Index;
    private float m_Time;

    /// <summary>
    /// Any party type but GvGTemp, even one outside the guild war, falls back to GvGPreset.
    /// </summary>
    protected static eOverWritePartyType WarParty =>
        GlobalVars.OverWritePartyType == eOverWritePartyType.GvGTemp ? eOverWritePartyType.GvGTemp : eOverWritePartyType.GvGPreset;

    public virtual void UpdateValue()
    {
        (GameObject? Badge, eOverWritePartyType[] Parties)[] places =
        [
            (m_Badge, [eOverWritePartyType.None]), (m_Arena, [eOverWritePartyType.Arena, eOverWritePartyType.ArenaDef]),
            (m_Support, [.. UnitOverWriteUtility.SupportPartyTypes]), (m_GvG, [WarParty]),
        ];
        // Show touches only the badges in m_DispOn, so one that no longer applies has to be hidden
        // here.
        foreach (var place in places) GameUtility.SetGameObjectActive(place.Badge, false);
        m_DispOn = [.. places.Where(place => place.Badge && place.Parties.Any(IsUsedIn)).Select(static place => place.Badge!)];
        m_Time = 0;
        Show(0);
    }

    /// <param name="party">None stands for the units as they usually are.</param>
    protected abstract bool IsUsedIn(eOverWritePartyType party);

    protected override void OnEnable() => UpdateValue();

    protected override void Update()
    {
        // With fewer than two badges the timer does not even advance.
        if (m_DispOn.Count < 2 || (m_Time += Clock.Delta) <= CHANGE_INTERBAL) return;
        // Keeps the surplus, so the rhythm doesn't drift: 2.25 seconds leave 0.25 for the next
        // turn.
        m_Time -= CHANGE_INTERBAL;
        Show((m_Index + 1) % m_DispOn.Count);
    }

    private void Show(int index)
    {
        m_Index = index;
        foreach (var (i, badge) in m_DispOn.Index()) badge.SetActive(i == index);
    }
}

public class ArtifactListItemBadge : UseBadges
{
    /// <summary>
    /// Without a bound artifact nothing is in use. An id of -1 means that no unit wears it.
    /// </summary>
    protected override bool IsUsedIn(eOverWritePartyType party) => DataSource.FindDataOfClass<ArtifactData>(GameObject, null) is { } artifact
        && (party == eOverWritePartyType.None
            ? artifact.GetOwner(GameManager.Instance.Player.Units ?? [], out _, out _)
            : UnitOverWriteUtility.GetEquipedUnitId(artifact, party) != -1);
}
