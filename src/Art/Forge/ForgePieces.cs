/*
 * Makes the portraits of two keepers and two background walls. Each keeper is a Look, posed
 * unarmed in its idle stance, drawn by Studio and saved under its Id. The walls come from
 * KilnPieces.Wall, which paints the kiln's own walls too.
 */
using Art.Figures;
using Art.Kiln;
using Art.Motion;
using Art.Portraits;

namespace Art.Forge;

/// <summary>The walls of the forge and of the rune cutter's bench, and who works there.</summary>
internal static class ForgePieces
{
    /// <summary>
    /// Id is the last word of the name in lower case, so these two are saved as ferrule and serif.
    /// </summary>
    private static readonly Look[] Keepers =
    [
        new("Mother Ferrule")
        {
            Wide = 1.35f, Skin = 0xc98f66, Cut = Cut.Crown, Fringe = Fringe.Parted, Hair = 0xe8e4ee, Brow = 0x8a86a0, Mood = Mood.Grin, Eyes = 0x6b4630,
            Lashes = true, Hat = Hat.Band, HatColor = 0xe2553a, HatTrim = 0xffc53d, Hem = Hem.Dress, Coat = 0x3e5a8c, Sleeves = 0xf7f3e6,
            Apron = 0x7a4a2c, Gloves = 0x4a3428,
        },
        new("Serif")
        {
            Tall = 0.92f, Cut = Cut.Bob, Fringe = Fringe.Blunt, Hair = 0x2f7f86, Mood = Mood.Dry, Eyes = 0x8657b4, Monocle = true, Hem = Hem.Robe,
            Coat = 0x5a4a9c, Sleeves = 0xe3ebf8, Apron = 0xe3ebf8, Scarf = 0x8fe0b8,
        },
    ];

    [Makes("Forge", "Skin", "Figures", "Motion", "Portraits", "Kiln")]
    public static void Make(Output to)
    {
        foreach (var look in Keepers)
        {
            var keeper = Model.Of(look, Moves.Idle(Clips.Stand(look)), 0, armed: false);
            using var picture = Studio.Draw(keeper, 640, 720, View.Around(keeper, 640 / 720f, round: 196));
            to.Picture(look.Id, picture);
        }
        // The last number is the strength of the glow from below: strong for the embers, faint for
        // the bench.
        KilnPieces.Wall(to, "wall_embers", 0x3A2F6E, 0x8A4A48, 0.9);
        KilnPieces.Wall(to, "wall_bench", 0x24306E, 0x2A7A80, 0.15);
    }
}
