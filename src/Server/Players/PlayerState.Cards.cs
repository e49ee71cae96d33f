namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>Cards that only serve as material are counted, not kept one by one.</summary>
    public Section<JSON_ConceptCardMaterial> CardMaterials { get; } = new("materials", static stack => stack.iname);
}
