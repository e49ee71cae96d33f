namespace Engine;

/// <summary>Places in a frame where the window, the canvas and the world layer do their part.</summary>
public enum Phase
{
    /// <summary>Before everything else: devices are read.</summary>
    Input,

    /// <summary>After updates and tasks: clips, motions and particles move.</summary>
    Animate,

    /// <summary>World cameras draw.</summary>
    Cameras,

    /// <summary>Canvas rectangles are laid out.</summary>
    Layout,

    /// <summary>Canvases are drawn.</summary>
    Canvases,
}
