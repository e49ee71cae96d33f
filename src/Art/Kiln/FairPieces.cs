/*
 * Paints the pictures of an evening fair: two keepers, a backdrop, a barrel with and without
 * parcels, and three cards. Make starts everything; the keepers go through KilnPieces.Posed and
 * Studio, the rest is drawn here with Pen. Pictures are built from back to front, so the order of
 * the drawing calls decides what covers what. Cloths is the one set of colours shared by parcels,
 * tents and pennants.
 */
using Art.Figures;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;
using static Art.Kiln.KilnRooms;
using static Art.Skin.Palette;

namespace Art.Kiln;

/// <summary>The fair behind the kiln, in the evening: its tents, its two keepers, the barrel and the cards.</summary>
internal static class FairPieces
{
    private const float Ground = 520, CardWidth = 150, CardHeight = 204;

    /// <summary>
    /// Barrel and Evening index the first five directly, so the list can't get shorter than that;
    /// only the pennants wrap round.
    /// </summary>
    private static readonly uint[] Cloths = [0xEE6A48, 0xFFC53D, 0x4CC49A, 0x4A76E0, 0xF58FB0];

    private static readonly Look[] Keepers =
    [
        new("Tuppence")
        {
            Cut = Cut.Twin, Fringe = Fringe.Blunt, Hair = 0xe07a3a, Mood = Mood.Grin, Eyes = 0x2a9a74, Lashes = true, Freckles = true, Hat = Hat.Ribbon,
            HatColor = 0x4cc49a, HatTrim = 0xfdfcf6, Hem = Hem.Dress, Coat = 0x2a9a74, Sleeves = 0xf7f3e6, Apron = 0xfdfcf6,
        },
        new("Riffle")
        {
            Tall = 1.1f, Skin = 0xc98f66, Cut = Cut.Short, Fringe = Fringe.Swept, Hair = 0x2b2440, Mood = Mood.Wink, Eyes = 0x8657b4, Beard = Beard.Moustache,
            Hem = Hem.Coat, Coat = 0x7a4cb0, Collar = 0xfdfcf6, Scarf = 0xffc53d, Gloves = 0xfdfcf6,
        },
    ];

    [Makes("Fair", "Skin", "Figures", "Motion", "Portraits", "Kiln")]
    public static void Make(Output to)
    {
        foreach (var look in Keepers)
        {
            var keeper = KilnPieces.Posed(look);
            using var figure = Studio.Draw(keeper, 640, 720, View.Around(keeper, 640 / 720f, round: 164));
            to.Picture(look.Id, figure);
        }
        using (var picture = Evening()) to.Picture("evening", picture);
        // Both barrels come from the same code at the same size, so one can take the other's place
        // without a shift.
        to.Piece("barrel", 220, 230, default, 0, static pen => Barrel(pen, 5));
        to.Piece("barrel_empty", 220, 230, default, 0, static pen => Barrel(pen, 0));
        Card(to, "card_front", 0xFFFFFF, 0xF1ECDD, Cobalt, static _ => { });
        // The icon is 76 wide, so starting 38 left of the middle centres it, from x 37 to 113.
        Card(to, "card_joker", 0x7A86A6, 0x56618C, SKColors.White, static pen => Icons.Draw(pen, "dark", CardWidth / 2 - 38, 44, 76, Yolk));
        Card(to, "card_back", 0x4A76E0, 0x2F4CB0, SKColors.White, static pen =>
        {
            // Four columns and six rows: x runs from 33 to 117 and y from 30 to 170, so the
            // pattern's middle is (75, 100), where the two studs sit.
            for (int i = 0; i < 24; i++) pen.Fill(Pen.Diamond(33 + i % 4 * 28, 30 + i / 4 * 28, 9), SKColors.White.Part(0.2));
            pen.Stud(CardWidth / 2, 100, 36, SKColors.White, 2.5f);
            pen.Stud(CardWidth / 2, 100, 22, Yolk, 2);
        });
    }

    /// <summary>
    /// The clay body lies 5 lower than the face of the same size, which leaves a strip of it in
    /// sight as the card's thickness. The paint action runs last, so its drawing lies over the rim.
    /// </summary>
    private static void Card(Output to, string name, uint top, uint low, SKColor rim, Action<Pen> paint) => to.Piece(name, CardWidth, CardHeight, default, 0, pen =>
    {
        using SKPath body = Pen.Oct(1, 6, CardWidth - 2, CardHeight - 7, 14), face = Pen.Oct(1, 1, CardWidth - 2, CardHeight - 7, 14);
        pen.Fill(body, Clay);
        pen.Stroke(body, Ink, 2);
        pen.Fill(face, Hex(top), Hex(low), 0, CardHeight);
        pen.Stroke(face, Ink, 2);
        pen.Stroke(Pen.Oct(8, 8, CardWidth - 16, CardHeight - 21, 10), rim.Part(0.8), 2);
        paint(pen);
    });

    private static void Barrel(Pen pen, int parcels)
    {
        foreach (var (i, x) in new[] { 52, 164, 108, 78, 138 }.Take(parcels).Index()) // they look out of it
        {
            // With whole-number division the first two parcels stand at y 22, the third at 6 and
            // the last two, drawn over them, at 38.
            float y = i < 3 ? 22 - i / 2 * 16 : 38;
            Outlined(pen, Pen.Oct(x - 24, y, 48, 56, 6), Hex(Cloths[i]));
            Outlined(pen, Pen.Oct(x - 4, y, 8, 56, 0), SKColors.White);
        }
        // Drawn after the parcels, so that the barrel's front covers what reaches below its rim.
        using var staves = SKPath.ParseSvgPathData("M22 70H198Q222 146 192 224H28Q-2 146 22 70z");
        pen.Fill(staves, Hex(0xD08A4E), Hex(0x94582E), 70, 224);
        // The seams are 32 apart at the rim, 30 at the foot and pulled towards 41 between, so they
        // bulge with the barrel.
        for (int i = -2; i <= 2; i++) pen.Stroke(SKPath.ParseSvgPathData($"M{110 + i * 32} 70Q{110 + i * 41} 146 {110 + i * 30} 224"), Ink.Part(0.3), 2);
        pen.Stroke(staves, Ink, 3);
        Outlined(pen, Pen.Oct(13, 66, 194, 20, 5), Cobalt);
        Outlined(pen, Pen.Oct(13, 184, 194, 16, 5), Cobalt);
        pen.Stud(110, 134, 30, Yolk, 2.5f);
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose of it.
    /// </summary>
    private static SKBitmap Evening()
    {
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        var pen = new Pen(canvas);
        pen.Fill(Pen.Oct(0, 0, Width, Height, 0), Hex(0x1B2470), Hex(0xB0608E), 0, Ground);
        // The remainders scatter the stars the same way on each run and keep them above y 330,
        // well clear of the ground.
        for (int i = 0; i < 70; i++) pen.Fill(Pen.Diamond(i * 389 % Width, i * i * 53 % 330, 1.5f + i % 3), SKColors.White.Part(0.5));
        pen.Fill(Pen.Oct(0, Ground, Width, Height - Ground, 0), Hex(0x5A4A8E), Hex(0x2B2F70), Ground, Height);
        // The lines spread from 80 apart at the horizon to 170 at the lower edge, which makes the
        // ground look flat.
        for (int i = -12; i <= 12; i++) pen.Stroke(SKPath.ParseSvgPathData($"M{667 + i * 80} {Ground}L{667 + i * 170} {Height}"), Ink.Part(0.25), 2);
        // The gaps widen towards the viewer: the lines lie 16, 46, 90, 148 and 220 below the
        // horizon.
        for (int i = 1; i < 6; i++) pen.Line(0, Width, Ground + i * i * 7 + i * 9, Ink.Part(0.25), 2);
        for (int i = 0; i < 5; i++) Tent(pen, 110 + i * 280, Hex(Cloths[i]));
        pen.Fill(Pen.Oct(0, 0, Width, Height, 0), Hex(0x1B2470).Part(0.25)); // it stays behind what is played
        for (int i = 0; i <= 30; i++)
        {
            int x = i * 45 - 8, y = Sag(x), next = Sag(x + 45);
            pen.Stroke(SKPath.ParseSvgPathData($"M{x} {y}L{x + 45} {next}"), Ink, 2);
            // In each three stretches of cord the middle one carries a lantern, the others a
            // pennant.
            if (i % 3 != 1)
            {
                Outlined(pen, SKPath.ParseSvgPathData($"M{x + 5} {y}L{x + 40} {next}L{x + 22} {y + 40}z"), Hex(Cloths[i % Cloths.Length]));
                continue;
            }
            Glow(canvas, x + 22, y + 20, 60, Hex(0xFFD27A).Part(0.6));
            Outlined(pen, Pen.Oct(x + 9, (y + next) / 2f + 3, 26, 30, 8), Hex(0xFFE6A0));
        }
        return picture;

        // The cord is tied up at x 0, 667 and 1334, at y 78, and hangs up to 46 lower between.
        // Whole numbers keep a decimal comma out of the path text, whatever the culture.
        static int Sag(int x) => 78 + (int)(46 * Math.Abs(Math.Sin(x * Math.PI / 667)));
    }

    private static void Tent(Pen pen, int x, SKColor cloth)
    {
        const int peak = 270, eaves = 400, stripe = 30;
        Outlined(pen, Pen.Oct(x - 108, eaves, 216, Ground + 12 - eaves, 0), Hex(0xE8DCD0));
        Outlined(pen, SKPath.ParseSvgPathData($"M{x} {eaves}L{x + 52} {Ground + 12}H{x - 52}z"), Hex(0xFFC862));
        Glow(pen.Canvas, x, Ground, 130, Hex(0xFFD27A).Part(0.45));
        // Eight stripes reach from x - 120 to x + 120, 12 past the wall on each side. Odd negative
        // numbers leave -1, not 1, so the test has to be against 0.
        for (int i = -4; i < 4; i++)
            Outlined(pen, SKPath.ParseSvgPathData($"M{x} {peak}L{x + i * stripe} {eaves}q15 28 {stripe} 0z"), i % 2 == 0 ? cloth : Hex(0xFDFCF6));
        pen.Stud(x, peak - 6, 11, Yolk, 2);
    }

    private static void Outlined(Pen pen, SKPath path, SKColor colour)
    {
        pen.Fill(path, colour);
        pen.Stroke(path, Ink, 2);
    }
}
