namespace VIDA;

/// <summary>A screen component that takes part in graphs; it declares its pins like a node.</summary>
public interface IFlowInterface
{
    void Activated(int pinID);
}
