namespace VIDA;

/// <summary>A unit that another player lends for a battle.</summary>
public partial class SupportData
{
    public void Deserialize(Json_Support json) => throw new NotImplementedException();
}
