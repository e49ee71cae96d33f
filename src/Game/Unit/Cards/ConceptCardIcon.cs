namespace VIDA;

/// <summary>Stands for a card wherever one is shown.</summary>
public partial class ConceptCardIcon : Component
{
    public void Setup(ConceptCardData? card)
    {
        DataSource.Bind(GameObject, card);
        GameParameter.UpdateAll(GameObject);
    }
}
