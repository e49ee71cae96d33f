namespace VIDA;

/// <summary>A place for something that a unit wears. While it is closed, its lock lies over it, and tells when it is tapped.</summary>
public abstract class EquipSlot : GenericSlot
{
    public RawImage Picture;

    /// <summary>Shows while something could be put there.</summary>
    public GameObject Free;
    public VIDA_Button Lock;

    protected override void Awake()
    {
        base.Awake();
        Popup.Bind(Lock, OnLockClick);
    }

    private void OnLockClick() => OnSelect?.Invoke(this, false);

    /// <param name="isThereAny">Whether the player has anything that could be put there.</param>
    protected void Show(string? picture, bool isOpen, bool isThereAny)
    {
        Picture.Texture = picture is null ? null : AssetManager.Load<Texture2D>(picture);
        Picture.Enabled = Picture.Texture;
        Free.SetActive(isOpen && isThereAny && !Picture.Enabled);
        Lock.GameObject.SetActive(!isOpen);
    }
}

public class EquipArtifactSlot : EquipSlot
{
    public void Show(ArtifactParam? worn, bool isOpen) => Show(worn is null ? null : AssetPath.ArtifactIcon(worn), isOpen, GameManager.Instance.Player.Artifacts.Count > 0);
}

public class EquipConceptCardSlot : EquipSlot
{
    /// <summary>Its number among the unit's places for cards.</summary>
    public int m_SlotIndex;

    public void Show(UnitData wearer) => Show(wearer.GetConceptCardByIndex(m_SlotIndex) is { } card ? AssetPath.ConceptCardIcon(card.Param) : null,
        wearer.IsUnlockConceptCardSlot(m_SlotIndex), AutoEquipConceptCard.CanFill(wearer, m_SlotIndex));
}
