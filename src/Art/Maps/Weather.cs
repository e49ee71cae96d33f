/*
 * Holds the light, sky and fog colors of maps as 0xRRGGBB numbers; Skies.Draw adds full alpha to
 * the two sky colors before it paints them.
 */
namespace Art.Maps;

/// <summary>Light and air of a map; the sky is a picture of that name.</summary>
internal sealed record Weather(string Sky, uint Sun, uint Around, uint SkyHigh, uint SkyLow, uint Fog, float FogFrom, float FogTo)
{
    public static readonly Weather Day = new("day", 0xffffff, 0x000000, 0x8fc6f2, 0xdff0fb, 0xdff0fb, 34, 90);
    public static readonly Weather Noon = new("noon", 0xfff0d0, 0x0a0600, 0xf2c878, 0xfff2d2, 0xffecc4, 34, 80);
    public static readonly Weather Dusk = new("dusk", 0xc8b4f0, 0x0c0820, 0x4a3a7c, 0xb08ad0, 0x8a70b8, 24, 60);
    public static readonly Weather Snow = new("snow", 0xe8f2ff, 0x060a12, 0xa4c4e4, 0xf2f7fd, 0xeaf2fb, 20, 44);
    /// <summary>
    /// Skies.Draw compares by value and stops before the clouds for this one; a copy with any field
    /// changed would get clouds.
    /// </summary>
    public static readonly Weather Below = new("below", 0xb8c4ec, 0x0a0a1c, 0x141a3a, 0x3a3a6c, 0x2a2c58, 22, 46);
    public static readonly Weather Bare = new("bare", 0xf4ecff, 0x080610, 0xffffff, 0xe8e4f4, 0xf6f4fc, 22, 48);
}
