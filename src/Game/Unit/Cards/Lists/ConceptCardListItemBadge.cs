using static VIDA.Showing;

namespace VIDA;

/// <summary>Marks where the bound card is in use. Several marks take turns.</summary>
public class ConceptCardListItemBadge : Component, IGameParameter
{
    private const float CHANGE_INTERBAL = 2;

    public GameObject? m_Badge, m_Arena, m_Support, m_GvG;
    public RawImage? mGvGOwnerIcon;

    private GameObject[] m_DispOn = [];
    private int m_Index;
    private float m_Time;

    public void UpdateValue() => Refresh();

    protected override void OnEnable() => Refresh();

    protected override void Update()
    {
        if (m_DispOn.Length < 2 || (m_Time += Clock.Delta) <= CHANGE_INTERBAL) return;
        m_Time -= CHANGE_INTERBAL;
        UpdateBadgeAlternate((m_Index + 1) % m_DispOn.Length);
    }

    private void Refresh()
    {
        var card = DataSource.FindDataOfClass<ConceptCardData>(GameObject, null);
        var war = GlobalVars.OverWritePartyType == eOverWritePartyType.GvGTemp ? eOverWritePartyType.GvGTemp : eOverWritePartyType.GvGPreset;
        (GameObject? Mark, bool Applies)[] marks =
        [
            (m_Badge, card != null && PlayerNow.Units?.Exists(unit => unit.IsEquipConceptCard(card.UniqueID)) == true),
            (m_Arena, IsWornIn([eOverWritePartyType.Arena, eOverWritePartyType.ArenaDef])),
            (m_Support, IsWornIn(UnitOverWriteUtility.SupportPartyTypes)),
            (m_GvG, IsWornIn([war])),
        ];
        foreach (var (mark, _) in marks) Reveal(mark, false);
        if (PlayerNow.FindUnitDataByUniqueID(UnitOverWriteUtility.GetEquipedUnitId(card, war)) is { } warrior)
            LoadPicture(mGvGOwnerIcon, AssetPath.UnitIconSmall(warrior.UnitParam, null));
        (m_DispOn, m_Time) = ([.. marks.Where(static one => one.Applies && one.Mark != null).Select(static one => one.Mark!)], 0);
        UpdateBadgeAlternate(0);

        bool IsWornIn(IEnumerable<eOverWritePartyType> parties) => parties.Any(type => UnitOverWriteUtility.GetEquipedUnitId(card, type) != -1);
    }

    private void UpdateBadgeAlternate(int index)
    {
        m_Index = index;
        foreach (var (i, mark) in m_DispOn.Index()) mark.SetActive(i == index);
    }
}
