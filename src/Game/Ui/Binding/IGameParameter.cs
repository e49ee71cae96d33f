namespace VIDA;

/// <summary>A widget that shows bound data.</summary>
public interface IGameParameter
{
    void UpdateValue();
}
