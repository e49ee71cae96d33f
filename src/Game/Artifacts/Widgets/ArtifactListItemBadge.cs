using static VIDA.Showing;

namespace VIDA;

/// <summary>Marks that say where a thing is in use. When several apply, they take turns.</summary>
public abstract class UseBadges : Component, IGameParameter
{
    private const float CHANGE_INTERBAL = 2;

    public GameObject? m_Badge, m_Arena, m_Support, m_GvG;

    /// <summary>The face of whoever has it in the guild war.</summary>
    public RawImage? mGvGOwnerIcon;

    private List<GameObject> m_DispOn = [];
    private int m_Index;
    private float m_Time;

    /// <summary>Whether somebody has it outside such parties.</summary>
    protected abstract bool IsWorn { get; }

    private static eOverWritePartyType WarParty =>
        GlobalVars.OverWritePartyType == eOverWritePartyType.GvGTemp ? eOverWritePartyType.GvGTemp : eOverWritePartyType.GvGPreset;

    public void UpdateValue()
    {
        (GameObject? Badge, eOverWritePartyType[] Parties)[] places =
        [
            (m_Badge, [eOverWritePartyType.None]), (m_Arena, [eOverWritePartyType.Arena, eOverWritePartyType.ArenaDef]),
            (m_Support, [.. UnitOverWriteUtility.SupportPartyTypes]), (m_GvG, [WarParty]),
        ];
        foreach (var place in places) GameUtility.SetGameObjectActive(place.Badge, false);
        m_DispOn = [.. places.Where(place => place.Badge && place.Parties.Any(IsUsedIn)).Select(static place => place.Badge!)];
        if (mGvGOwnerIcon && PlayerNow.FindUnitDataByUniqueID(WearerIn(WarParty)) is { } warrior) LoadPicture(mGvGOwnerIcon, AssetPath.UnitIconSmall(warrior.UnitParam, null));
        m_Time = 0;
        Show(0);
    }

    /// <returns>-1 for nobody.</returns>
    protected abstract long WearerIn(eOverWritePartyType party);

    protected override void OnEnable() => UpdateValue();

    protected override void Update()
    {
        if (m_DispOn.Count < 2 || (m_Time += Clock.Delta) <= CHANGE_INTERBAL) return;
        m_Time -= CHANGE_INTERBAL;
        Show((m_Index + 1) % m_DispOn.Count);
    }

    /// <param name="party">None stands for the units as they usually are.</param>
    private bool IsUsedIn(eOverWritePartyType party) => party == eOverWritePartyType.None ? IsWorn : WearerIn(party) != -1;

    private void Show(int index)
    {
        m_Index = index;
        foreach (var (i, badge) in m_DispOn.Index()) badge.SetActive(i == index);
    }
}

public class ArtifactListItemBadge : UseBadges
{
    protected override bool IsWorn => Artifact?.GetOwner(PlayerNow.Units ?? [], out _, out _) == true;

    private ArtifactData? Artifact => DataSource.FindDataOfClass<ArtifactData>(GameObject, null);

    protected override long WearerIn(eOverWritePartyType party) => UnitOverWriteUtility.GetEquipedUnitId(Artifact, party);
}
