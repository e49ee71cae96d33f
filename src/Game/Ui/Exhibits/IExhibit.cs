namespace Exhibit;

/// <summary>A widget that is set up and taken down with others.</summary>
public interface IExhibit
{
    void Initialize();
    void Release();
}

public interface IRenderModel;

/// <summary>An exhibit that shows models of one type.</summary>
public interface IRenderModel<in T> : IExhibit
{
    void Render(T model);
}

/// <summary>An exhibit that shows whatever it is given.</summary>
public interface IDynamicRenderModel : IExhibit
{
    void Render<T>(T model);
}
