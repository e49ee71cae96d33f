using static VIDA.Showing;

namespace VIDA;

/// <summary>A choice of cards in the order of choosing. It holds their ids only, so it outlives answers that replace the cards.</summary>
public class MultiConceptCard
{
    private List<long> mMultiSelectedUniqueID = [];

    public int Count => mMultiSelectedUniqueID.Count;

    public void Add(ConceptCardData? card)
    {
        if (card != null && !IsSelected(card)) mMultiSelectedUniqueID.Add(card.UniqueID);
    }

    public void Remove(ConceptCardData card) => Remove(card.UniqueID);

    public void Remove(long uniqueID) => mMultiSelectedUniqueID.Remove(uniqueID);

    public void Flip(ConceptCardData card)
    {
        if (!mMultiSelectedUniqueID.Remove(card.UniqueID)) Add(card);
    }

    public bool IsSelected(ConceptCardData? card) => card != null && Contains(card.UniqueID);

    public bool Contains(long uniqueID) => mMultiSelectedUniqueID.Contains(uniqueID);

    public void Clear() => mMultiSelectedUniqueID.Clear();

    /// <summary>Becomes a copy of the other.</summary>
    public void Clone(MultiConceptCard other) => mMultiSelectedUniqueID = other.GetUniqueIDs();

    public void SetArray(IEnumerable<ConceptCardData>? cards) => mMultiSelectedUniqueID = [.. (cards ?? []).Select(static card => card.UniqueID)];

    public void KeepOnly(List<ConceptCardData> cards) => mMultiSelectedUniqueID.RemoveAll(id => !cards.Exists(card => card.UniqueID == id));

    public List<long> GetIDList() => mMultiSelectedUniqueID;

    public List<long> GetUniqueIDs() => [.. mMultiSelectedUniqueID];

    /// <summary>Those that the player still has.</summary>
    public List<ConceptCardData> GetList() => [.. mMultiSelectedUniqueID.Select(PlayerNow.FindConceptCardByUniqueID).OfType<ConceptCardData>()];

    public ConceptCardData? GetItem(int index) => index < Count ? PlayerNow.FindConceptCardByUniqueID(mMultiSelectedUniqueID[index]) : null;
}

/// <summary>So many cards of one kind of material.</summary>
public class SelecteConceptCardMaterial
{
    public long mUniqueID;
    public ConceptCardData mSelectedData;
    public int mSelectNum;

    public string? iname => mSelectedData?.Param.iname;
}
