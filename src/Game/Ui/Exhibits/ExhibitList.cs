namespace Exhibit;

/// <summary>Hands each call on to those of its exhibits that can take it.</summary>
public class ExhibitList : Component
{
    public Component[] m_Exhibits = [];

    public void Initialize()
    {
        foreach (var exhibit in m_Exhibits.OfType<IExhibit>()) exhibit.Initialize();
    }

    public void Release()
    {
        foreach (var exhibit in m_Exhibits.OfType<IExhibit>()) exhibit.Release();
    }

    public void Render<T>(T model)
    {
        foreach (var exhibit in m_Exhibits.OfType<IRenderModel<T>>()) exhibit.Render(model);
    }
}
