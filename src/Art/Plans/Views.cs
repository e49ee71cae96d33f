/*
 * Holds plans for ground drawn as scenery, such as the title's islands, some town squares and
 * single tiles. MapMaker.Pictures joins All to the plans of Grounds and writes meshes, weather and
 * scatter for both alike. Cells and Behind read Grounds alone, so a plan added here gets no JSON,
 * and its weather has to be one that a plan in Grounds also uses if Behind is to paint the sky
 * that weather.tsv names. CardMaker.Place looks for its backdrop in Grounds too, so a card cannot
 * name a plan from this list.
 */
using Art.Maps;

namespace Art.Plans;

/// <summary>Ground that is only looked at: nobody fights there, so it has no cells.</summary>
internal static class Views
{
    /// <summary>
    /// Each line of a text holds three blocks of equal width, parted by spaces: digits, ground
    /// letters and the things that stand there. The first line of title_village, 111111 gggggg
    /// B.K.R., gives its third cell 1, g and K, and a text like 0 p . is a single cell. A row that
    /// is changed has to keep its three blocks in step. The name becomes the folder that the meshes
    /// go to, and plans are written in parallel, so it must differ from the other names here and in
    /// Grounds.
    /// </summary>
    public static readonly MapPlan[] All =
    [
        // The islands of the title.
        new("title_crew", Weather.Day, """
            111111111 ggggggggg ....T....
            111111111 ggsggsggg ..R..B..T
            000000000 gppggpggg .........
            000000000 .paggaggg ......T.f
            000000000 ..pgpgagg .......T.
            000000000 ...ggaggg ...f..f..
            """),
        new("title_village", Weather.Day, """
            111111 gggggg B.K.R.
            000000 ggppgg ......
            000000 ggpggg ....T.
            000000 gppggg .f....
            000000 ggpggg ......
            """),
        new("title_hill", Weather.Day, """
            3334443321 ssssssssss P..O...P..
            2233332221 gsssssssss .....B....
            1122222111 ggggsssssg P.......P.
            0011111100 ggggpppggg ..f......T
            """),
        new("title_tower", Weather.Day, """
            1111111 sssssss P..Z..P
            0111110 ssspsss .......
            0001000 ..spss. .......
            """),
        // The town at home. Its first two rows belong to whoever keeps the player company.
        new("home_square", Weather.Day, """
            222222222222222222222 ggggggggggggggggggggg P.T.P.T.......T.P.T.P
            222222222222222222222 ggggggggggpgggggggggg .R.Z.R.B.T.T.B.R.Z.R.
            111111111111111111111 ggggggggggpgggggggggg T.T.B.f.........R.T.T
            111111111111111111111 ggggggggggpppppgggggg .f.T...Y......K..f.B.
            000000000000000000000 gggpppppppappppppgggg ..f.....l...l....C...
            000000000000000000000 gggpapapapapapapapggg .T...............U.T.
            000000000000000000000 ggggpapappapapgggggww ....l..F.........T...
            000000000000000000000 gggggggggpapggyyggwww ....T.f.....f..f.....
            000000000000000000000 gggggggggapaggggggwww .f...f..f.....f......
            """),
        // The square before the soup house in Nordrein, laid out like the one at home, so that people find their places.
        new("home_fjord", Weather.Snow, """
            333333333333333333333 nnnnnnnnnnnnnnnnnnnnn N.O.N.N.N...N.N.N.O.N
            222222222222222222222 nnnnnnnnnnsnnnnnnnnnn .R.N.B.N.....N.R.B.N.
            111111111111111111111 nnnnnnnnnnsnnnnnnnnnn N.N.R.n.......n.B.N.N
            111111111111111111111 nnnnnnnnnnsssssnnnnnn ..N.N...Y.....K..U.B.
            000000000000000000000 nnnssssssssssssssnnnn ..N.....n...n....C...
            000000000000000000000 nnnsnsnsnsnsnsnsnsnnn .N...............U.N.
            000000000000000000000 nnnnsnsnssnsnsnniiiii ....n............k...
            000000000000000000000 nnnnnnnnnssnnniiiwwww ....N.............S..
            000000000000000000000 nnnnnnnnnssnniiiwwwww .O......N............
            """),
        new("guild_yard", Weather.Day, """
            222222222222222222222 ggggggggggggggggggggg P.T.P.T.P...P.T.T.P.P
            222222222222222222222 ggggggggggpgggggggggg .T.T.B.Z.R.R.Z.B.T.T.
            111111111111111111111 gggggpppppapppppggggg T.P.f.l.......l.f.P.T
            111111111111111111111 ggggppppppappppppgggg .T.W.WWW.l.l.WWW.W.T.
            000000000000000000000 gggpppppppapppppppggg ..T.UY..........G.T..
            000000000000000000000 ggggppapapapapappgggg ...fC............f...
            000000000000000000000 wwgggpappyayppapggggg ....l...........l....
            000000000000000000000 wwwggpapapapapapggggg ...r............U....
            000000000000000000000 wwwgggppppappppgggggg .....f.........f.f...
            """),
        new("tile_path", Weather.Day, "0 p ."),
        new("tile_grass", Weather.Day, "0 g ."),
        new("tile_yolk", Weather.Day, "0 y ."),
        new("tile_painted", Weather.Day, "0 a ."),
    ];
}
