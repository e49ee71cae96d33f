namespace VIDA;

/// <summary>Marks a result as new, or as taken apart.</summary>
public class GachaDropIconBadge : SwitchingBadge, IGameParameter
{
    public GameObject? m_NewBadge, m_DisassemblyBadge;

    public void UpdateValue() => Refresh();

    protected override void Refresh()
    {
        var drop = DataSource.FindDataOfClass<GachaHistoryData>(GameObject, null)?.Drop ?? DataSource.FindDataOfClass<GachaDropData>(GameObject, null);
        Clear();
        AddBadgeObject(drop is { isNew: true, IsDisassemble: false }, m_NewBadge);
        AddBadgeObject(drop is { IsDisassemble: true }, m_DisassemblyBadge);
        UpdateBadgeAlternate(0);
    }
}
