namespace VIDA;

/// <summary>Carries named values on an object, so that code and graphs reach a window's parts by key.</summary>
public class SerializeValueBehaviour : Component
{
    public SerializeValueList m_List = new();

    public SerializeValueList list => m_List;

    protected override void Awake() => m_List.Initialize();
}
