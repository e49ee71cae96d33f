using Raylib_cs;

namespace Engine.Window;

/// <summary>A texture on the graphics card. Drawing targets derive from it, so that their picture is found like any other.</summary>
internal class CardTexture(uint id) : CardObject
{
    public uint Id { get; } = id;

    /// <summary>Which change of the pixels and which settings the card has.</summary>
    internal (int Version, bool Smooth, bool Clamp) State;

    protected override void Free() => Rlgl.UnloadTexture(Id);
}
