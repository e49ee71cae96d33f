/*
 * Draws the pictures of the market and hands each to an Output under its name. Four marked methods
 * are the ways in: for keepers, for goods, for the market itself and for bundles. Most of their
 * work walks the tables at the top, whose rows give names, colors and items to show, and passes
 * each row to a drawing method such as Box, Banner or Purse. Those paint from back to front, so
 * the order of calls decides what covers what. Items go through Thing, which keeps them in one
 * shared dictionary.
 */
using Art.Figures;
using Art.Kiln;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Market;

/// <summary>The market: its keepers, the stall they stand in, the cat, and the signs of shops and of their money.</summary>
internal static class MarketPieces
{
    private static readonly Look Tansy = new("Tansy")
    {
        Wide = 1.12f, Cut = Cut.Braids, Fringe = Fringe.Parted, Hair = 0xd9702e, Mood = Mood.Grin, Eyes = 0x2a9a74, Lashes = true, Freckles = true,
        Hat = Hat.Band, HatColor = 0x2a9a74, HatTrim = 0xfbf8ec, Hem = Hem.Dress, Coat = 0xf2b134, Sleeves = 0xfbf8ec, Apron = 0xfbf8ec, Scarf = 0x2a9a74,
    };

    public static readonly Look Bix = new("Bix")
    {
        Skin = 0xc98a5c, Cut = Cut.Spiky, Fringe = Fringe.Wild, Hair = 0x2b2440, Mood = Mood.Wink, Eyes = 0x8657b4, Hat = Hat.Cap, HatColor = 0x8657b4,
        HatTrim = 0xffc53d, Feather = 0xf58fb0, Hem = Hem.Coat, Coat = 0x8657b4, Scarf = 0xffc53d,
    };

    public static readonly Look Nearly = new("Nearly")
    {
        Tall = 1.1f, Cut = Cut.Long, Fringe = Fringe.Swept, Hair = 0xc9d4ea, Mood = Mood.Shy, Hat = Hat.Turban, HatColor = 0x3f8be8, HatTrim = 0xffc53d,
        Monocle = true, Hem = Hem.Robe, Coat = 0x2f56c2, Scarf = 0xf58fb0,
    };

    /// <summary>
    /// Must stay below the three looks: static fields are filled from top to bottom, and a look
    /// read before its turn would still be its default. Three shops share Tansy and differ in hat
    /// and mood.
    /// </summary>
    private static readonly (string Shop, Look Look)[] Keepers =
    [
        ("Normal", Tansy), ("Tabi", Tansy with { Hat = Hat.Bobble, HatColor = 0xe2553a, Mood = Mood.Smile }),
        ("Kimagure", Tansy with { Hat = Hat.Ribbon, HatColor = 0x3f8be8, Mood = Mood.Wink }), ("Limited", Bix), ("Monozuki", Nearly),
    ];

    /// <summary>
    /// Shows needs two item names with one space between: Banner reads the first two, fails on a
    /// single one and ignores a third.
    /// </summary>
    private static readonly (string Name, uint Colour, string Shows)[] Banners =
    [
        ("cart", 0x7A4CB0, "it_soup it_skip_ticket"), ("trunk", 0x2F56C2, "it_master_key it_skin_fair"), ("barrow", 0x35875A, "it_gold it_bread"),
        ("books", 0x9A5A2E, "it_memoir it_letter"), ("tray", 0x5B6480, "it_whetstone it_polish"), ("buffet", 0xC2455A, "it_picnic_pie it_hot_ginger"), ("fair", 0xD9502E, "it_picnic_pie it_coin_event"),
        ("cards", 0x5560B8, "it_picture_frame it_coin_card"), ("kiln", 0xB8761A, "it_kiln_ticket it_shard_all"), ("bazaar", 0x238A72, "it_doorstep it_gem"),
        ("arena", 0xB03F54, "it_tool_brass it_cap_brass"), ("multi", 0x2F86C8, "it_bread it_boots_glass"), ("shards", 0x8657B4, "it_shard_all it_coin_shard"),
    ];

    /// <summary>
    /// Shows holds one to three items for Box, the first being the large one in the middle. The
    /// name is used as it stands, without a prefix.
    /// </summary>
    private static readonly (string Name, uint Colour, string Shows)[] Bundles =
    [
        ("bun", 0xE8B070, "it_bread"), ("starter", 0x35AD83, "it_kiln_ticket it_letter it_soup"), ("kiln", 0xE2553A, "it_kiln_ticket it_shard_all it_gem"),
        ("rail", 0x2F56C2, "it_skip_ticket it_soup it_gem"), ("smith", 0x6E7594, "it_whetstone it_polish it_gem"), ("keys", 0x8657B4, "it_master_key it_doorstep it_gem"), ("growth", 0x35AD83, "it_memoir it_gem"),
    ];

    /// <summary>
    /// The place in this list is the name: Wares calls the first ware_5 and the last ware_25. A row
    /// put in the middle renames all that follow, so add new ones at the end.
    /// </summary>
    private static readonly (uint Colour, string Shows)[] Parcels =
    [
        (0xE8B070, "it_soup it_bread it_gem"), (0x8657B4, "it_letter it_gem it_kiln_ticket"), (0x3F8BE8, "it_boots_glass"), (0x35AD83, "it_smelling_salts"),
        (0xE2553A, "it_kiln_ticket it_doorstep it_gold"), (0x2F86C8, "it_gold it_goldtooth"), (0xE8B070, "it_memoir it_letter it_postcard"),
        (0x8657B4, "it_picture_frame it_shard_all"), (0x2F56C2, "it_skip_ticket it_hot_ginger it_gem"), (0x6E7594, "it_whetstone it_polish it_gem"),
        (0xE2553A, "it_picnic_pie it_bread it_gem"), (0x35AD83, "it_letter it_postcard it_gem"), (0x5560B8, "it_picture_frame it_coin_card"),
        (0xB8761A, "it_shard_all it_letter"), (0x7A4CB0, "it_master_key it_doorstep"), (0xD9502E, "it_coin_event it_gold"), (0xE2553A, "it_kiln_ticket it_soup"),
        (0x238A72, "it_rune_dust it_whetstone"), (0x5B3FA0, "it_gold it_letter it_gem"), (0xE8B070, "it_bread it_gem"), (0x2F86C8, "it_letter it_bread it_whetstone"),
    ];

    /// <summary>
    /// Each row is drawn twice as coin_ and its name: by Make on 40 units and by ForGoods on 80.
    /// </summary>
    private static readonly (string Name, string Sign, uint Colour)[] Purses =
        [("tour", "steps", 0x35AD83), ("arena", "sword", 0xE2553A), ("piece", "link", 0x8657B4), ("multi", "party", 0x3F8BE8)];

    [Makes("MenuChar", "Skin", "Kiln", "Maps", "Figures", "Motion", "Monsters", "Portraits")]
    public static void ForKeepers(Output to)
    {
        foreach (var (shop, look) in Keepers)
        {
            var model = Model.Of(look, Moves.Idle(Clips.Stand(look)), 0, armed: false);
            // The ratio given to the view must match the size of the picture. The f matters, as
            // 640 / 720 in whole numbers is 0.
            using var picture = Studio.Draw(model, 640, 720, View.Around(model, 640 / 720f, round: 168));
            to.Picture("MenuChar_Shop_" + shop, picture);
        }
    }

    [Makes("ItemIcon/Market", "Skin", "Kiln", "Maps", "Figures", "Motion", "Monsters", "Portraits")]
    public static void ForGoods(Output to)
    {
        to.Piece("hamper", 80, 80, default, 0, Hamper);
        foreach (var (name, sign, colour) in Purses)
        {
            to.Piece("coin_" + name, 80, 80, default, 0, pen =>
            {
                // Purse draws on 40 by 40, so doubling the canvas fills the 80 by 80 of this
                // piece.
                pen.Canvas.Scale(2);
                Purse(pen, sign, Hex(colour));
            });
        }
    }

    private static void Hamper(Pen pen)
    {
        // The same curve twice: clay of 4.5 over ink of 8 leaves a dark rim of 1.75 on either
        // side.
        pen.Stroke(SKPath.ParseSvgPathData("M16 42C16 2 64 2 64 42"), Ink, 8);
        pen.Stroke(SKPath.ParseSvgPathData("M16 42C16 2 64 2 64 42"), Clay, 4.5f);
        // Bread and letter come before the basket, which then hides their lower parts: the bread
        // reaches from 14 to 54, and the basket starts at 40.
        Thing(pen, "it_bread", 10, 14, 40);
        Thing(pen, "it_letter", 36, 16, 36);
        Shape(pen, "M7 40H73L65 74H15z", Hex(0xE8B070));
        // Each slat is 2 shorter at both ends than the one above, as the basket narrows downwards:
        // 11 to 69 at height 50, 15 to 65 at height 66.
        for (int row = 0; row < 3; row++) pen.Line(11 + row * 2, 69 - row * 2, 50 + row * 8, DeepClay, 1.5f);
        Shape(pen, "M22 39H58L40 60z", Iron);
    }

    /// <summary>What is earned in one place and spent in its shop, on 40 by 40.</summary>
    private static void Purse(Pen pen, string sign, SKColor colour)
    {
        using var coin = Pen.Oct(2, 2, 36, 36, 10.5f);
        pen.Fill(coin, colour.Lighter(0.25), colour, 0, 40);
        pen.Stroke(coin, Ink, 2.5f);
        // A sign of 22 that starts at 9 has its middle at 20, the middle of the coin.
        Icons.Draw(pen, sign, 9, 9, 22, Glaze);
    }

    [Makes("Market", "Skin", "Kiln", "Maps", "Figures", "Motion", "Monsters", "Portraits")]
    public static void Make(Output to)
    {
        Stall(to, "stall", 0x27508C, 0x3E86A0, 0xE2553A);
        Stall(to, "tent", 0x33246E, 0x7A4796, 0x2A9A74);
        Wares(to);
        // Picks tokens by "coin" anywhere in the name. At 46 units from -3 they run to 43, so 3
        // units hang over each edge of the piece.
        foreach (var token in Goods.All.Where(static thing => thing.Name.Contains("coin")))
            to.Piece(token.Name, 40, 40, default, 0, pen => Thing(pen, token.Name, -3, -3, 46));
        to.Piece("counter", 400, 250, default, 0, Counter);
        foreach (var (name, colour, shows) in Banners) to.Piece("banner_" + name, 424, 140, default, 0, pen => Banner(pen, Hex(colour), shows.Split(' ')));
        foreach (var (name, sign, colour) in Purses) to.Piece("coin_" + name, 40, 40, default, 0, pen => Purse(pen, sign, Hex(colour)));
    }

    [Makes("Bundle", "Skin", "Kiln", "Maps", "Figures", "Motion", "Monsters", "Portraits")]
    public static void ForBundles(Output to)
    {
        foreach (var (name, colour, shows) in Bundles) to.Piece(name, 150, 112, default, 0, pen => Box(pen, colour, shows));
    }

    /// <summary>Ever more gems, then what else the gem shop sells, and its money.</summary>
    private static void Wares(Output to)
    {
        // Five piles, from one gem of 76 to five rows of gems of 36: the side shrinks by 10 for
        // each row added.
        for (int size = 0; size < 5; size++)
        {
            int rows = size + 1;
            // The lambda captures these locals, which are new in each round, and not size, which
            // is one variable for the whole loop.
            float side = 76 - size * 10, step = side * 0.66f;
            to.Piece("ware_" + size, 150, 112, default, 0, pen =>
            {
                pen.Canvas.DrawOval(75, 100, 30 + rows * 8, 9, new SKPaint { Color = Ink.Part(0.14), IsAntialias = true });
                // Starts with the top row, so that lower rows overlap the ones above. Each row has
                // one gem fewer than the row under it and is centered on 75: three gems stand at
                // -1, 0 and 1 steps from there.
                for (int row = rows - 1; row >= 0; row--)
                    for (int i = 0; i < rows - row; i++) Thing(pen, "it_gem", 75 - side / 2 + (i - (rows - row - 1) / 2f) * step, 108 - side - row * side * 0.48f, side);
            });
        }
        // Numbers go on after the five piles of gems, so a sixth pile would take the name of the
        // first parcel.
        foreach (var (i, (colour, shows)) in Parcels.Index()) to.Piece("ware_" + (5 + i), 150, 112, default, 0, pen => Box(pen, colour, shows));
        // The arc ends .01 beside its start, because an arc between two equal points draws
        // nothing. The z closes the gap.
        to.Piece("ring", 500, 500, default, 0, static pen => pen.Stroke(SKPath.ParseSvgPathData("M250 60a190 190 0 1 0 .01 0z"), SKColors.White, 26));
        to.Piece("button", 40, 40, default, 0, static pen =>
        {
            Shape(pen, "M20 3a17 17 0 1 0 .01 0z", Hex(0x35AD83));
            pen.Stroke(SKPath.ParseSvgPathData("M20 8a12 12 0 1 0 .01 0z"), Glaze.Part(0.6), 1.5f);
            foreach (int x in (int[])[16, 24])
                foreach (int y in (int[])[16, 24]) pen.Stud(x, y, 2.6f, Ink, 0);
        });
    }

    /// <summary>An open box with a ribbon, out of which things look.</summary>
    private static void Box(Pen pen, uint colour, string shows)
    {
        string[] things = shows.Split(' ');
        // The open flaps come first, so both the things and the front of the box cover them.
        Shape(pen, "M26 62L8 44l26-4l8 22zM124 62l18-18l-26-4l-8 22z", Hex(colour).Lighter(0.3));
        // Index runs before Reverse, so each thing keeps its number while the first is drawn last
        // and lies in front. It gets 68 units in the middle, the second 52 at the left, and the
        // third 52 at the right; a fourth would land on the third.
        foreach (var (i, thing) in things.Index().Reverse()) Thing(pen, thing, i == 0 ? 41 : i == 1 ? 18 : 80, i == 0 ? 2 : 20, i == 0 ? 68 : 52);
        // The front hides what reaches below 62: the first thing ends at 70, so its lowest 8 units
        // seem to stand in the box.
        Shape(pen, "M24 62H126L120 108H30z", Hex(colour));
        Shape(pen, "M66 62H84V108H66z", Yolk);
        Shape(pen, "M75 80L55 70v22zM75 80l20-10v22z", Yolk);
        pen.Stud(75, 80, 6, Glaze);
    }

    /// <summary>
    /// Paints a whole room from back to front: wall, shelves, a veil, a glow, the awning and the
    /// beam above. The two rooms differ only in their three colors.
    /// </summary>
    private static void Stall(Output to, string name, uint top, uint low, uint stripe)
    {
        const int width = KilnRooms.Width, height = KilnRooms.Height;
        string[] wares = ["it_soup", "it_bread", "it_polish", "it_memoir", "it_cap_amber", "it_hot_ginger", "it_boots_glass", "it_picnic_pie", "it_wand_brass", "it_smelling_salts"];
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        var pen = new Pen(canvas);
        pen.Fill(Pen.Oct(0, 0, width, height, 0), Hex(top), Hex(low), 0, height);
        Walls.Tiles(pen, 0.04);
        for (int shelf = 0; shelf < 4; shelf++)
        {
            float y = 260 + shelf * 112;
            // Steps of 3 through ten wares meet all ten before one returns, and 7 more for each
            // shelf gives it another start: shelf 0 begins 0, 3, 6 and shelf 1 begins 7, 0, 3. A
            // count of wares that 3 divides would leave some out of a shelf. Odd shelves are moved
            // by 20 so that columns don't line up.
            for (int i = 0; i * 76 < width; i++) Thing(pen, wares[(i * 3 + shelf * 7) % wares.Length], i * 76 + shelf % 2 * 20, y - 58, 62);
            // Wares end 4 below the top of the board, which is drawn after them and so hides their
            // feet.
            pen.Fill(Pen.Oct(0, y, width, 12, 0), DeepClay);
            pen.Fill(Pen.Oct(0, y + 12, width, 9, 0), Ink.Part(0.25));
        }
        // A veil in the wall's upper color sets the shelves back. It must follow them and come
        // before the glow and the awning, which keep their full strength.
        pen.Fill(Pen.Oct(0, 0, width, height, 0), Hex(top).Part(0.38));
        KilnRooms.Glow(canvas, 190, 420, 420, Hex(0xFFE2A0).Part(0.5), SKBlendMode.Screen);
        // Each stripe is 74 wide, like the step of the loop, and 18 + 38 + 18 along its lower
        // edge. The loop runs until the width is covered.
        for (int i = 0; i * 74 < width; i++)
            Shape(pen, FormattableString.Invariant($"M{i * 74} 60h74v34l-18 20h-38l-18-20z"), i % 2 == 0 ? Hex(stripe) : Hex(0xFFF1DE));
        // Drawn after the awning, whose top 12 units, from 60 to 72, it covers.
        pen.Fill(Pen.Oct(0, 0, width, 72, 0), Ink, Hex(0x28336C), 0, 72);
        pen.Line(0, width, 72, Clay, 4);
        to.Picture(name, picture);
    }

    private static void Counter(Pen pen)
    {
        // Starts at -4 and ends at 254, so the outline at the left and below falls outside the
        // piece of 400 by 250.
        Shape(pen, "M-4 96H372V254H-4z", Hex(0xB87548));
        // Seven tiles, 53 apart, end at 369, just inside the front's edge at 372. Each stud sits
        // in the middle of its tile: 2 + 49 / 2 = 26.5.
        for (int i = 0; i < 7; i++)
        {
            pen.Fill(Pen.Oct(i * 53 + 2, 112, 49, 49, 3), i % 2 == 0 ? Glaze : Cobalt);
            pen.Stud(i * 53 + 26.5f, 136.5f, 13, i % 2 == 0 ? Cobalt : Yolk);
        }
        Shape(pen, "M-4 80H380l8 8v10l-6 6H-4z", Hex(0xF0C08A));
        // The cat, who is not for sale.
        var fur = Hex(0x6E7594);
        // Tail, body, head, then face: each covers the joint with the one before.
        Shape(pen, "M352 72q30 4 22 44q-2 12-11 8q6-30-14-38z", fur);
        Shape(pen, "M276 84q-2-48 44-46q44 0 42 46z", fur);
        Shape(pen, "M254 50l-2-28l20 14q10-3 20 0l20-14l-2 28q10 34-28 34t-28-34z", fur.Lighter(0.15));
        pen.Stroke(SKPath.ParseSvgPathData("M263 58q6 6 12 0M289 58q6 6 12 0M275 71q4 4 7-1q3 5 7 1M244 64l14 3M245 75l13-3M320 64l-14 3M319 75l-13-3"), Ink, 2);
        pen.Stud(282, 66, 3, Hex(0xF58FB0), 1);
        Thing(pen, "it_gold", 14, 46, 40);
        Thing(pen, "it_gold", 36, 52, 34);
    }

    private static void Banner(Pen pen, SKColor colour, string[] shows)
    {
        using SKPath body = Pen.Oct(1, 7, 422, 132, 15), face = Pen.Oct(1, 1, 422, 132, 15);
        // The body is the face's shape moved down by 6, so it shows as a thick lower edge once the
        // face lies on it.
        pen.Fill(body, Clay);
        pen.Stroke(body, Ink, 2);
        pen.Fill(face, colour.Lighter(0.1), colour, 0, 132);
        pen.Fill(SKPath.ParseSvgPathData("M290 3H408l13 13V118l-13 13H244z"), SKColors.White.Part(0.24));
        Thing(pen, shows[0], 310, 12, 100);
        // Comes second to overlap the larger thing: it spans 266 to 334, and the other starts at
        // 310.
        Thing(pen, shows[1], 266, 56, 68);
        // The frame and the outline come last, so that neither thing covers them.
        pen.Stroke(Pen.Oct(4, 4, 416, 126, 13.5f), SKColors.White, 3.5f);
        pen.Stroke(face, Ink, 2);
    }

    /// <summary>
    /// Takes an outline as SVG path data in the units of the piece. SkiaSharp gives null for text
    /// that it can't parse, so a slip in a string shows only when it is drawn.
    /// </summary>
    private static void Shape(Pen pen, string outline, SKColor colour)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        pen.Fill(path, colour);
        pen.Stroke(path, Ink, 2.5f);
    }

    /// <summary>
    /// Draws an item once at 200 and scales that image for each use, with mipmaps so that small
    /// sizes stay smooth. Sizes well above 200 would blur.
    /// </summary>
    private static void Thing(Pen pen, string name, float x, float y, float size) => pen.Canvas.DrawImage(
        Drawn.GetOrAdd(name, static name => SKImage.FromBitmap(IconMaker.Draw(name, 200))),
        SKRect.Create(x, y, size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    /// <summary>
    /// Images live here as long as the program and are shared by name, so nobody who draws one may
    /// dispose it. Under parallel calls an item may be drawn twice, but one image is kept.
    /// </summary>
    private static readonly System.Collections.Concurrent.ConcurrentDictionary<string, SKImage> Drawn = new();
}
