using Content.News;

namespace Content.Tables;

// The banners at home, and the posters that greet a player who knows the way.
public sealed partial class World
{
    private void AddNews()
    {
        Master.Banner = [.. Sheet.Read("Banners").Rows.Where(static row => Banners.LeadsSomewhere(Enum.Parse<BannerType>(row["type"]))).Select(static (row, i) =>
            new JSON_BannerParam
            {
                iname = row["iname"], type = row["type"], banr = Banners.Pictures, banr_sprite = row["picture"], priority = i + 1, message = row["message"],
                tab_type = (int)Enum.Parse<BannerTabType>(row["tab"]),
                sval = row.Find("leads to") ?? "", is_not_home = row.Find("place") is null ? 0 : 1,
            })];
        foreach (var banner in Master.Banner) texts[typeof(BannerParam).GenerateLocalizedID(banner.iname, "MSG")] = banner.message;

        Master.LoginInfo =
        [
            Poster("storm", LoginInfoParam.SelectScene.Gacha, "first"), Poster("street", movie: "movies/prologue"), Poster("errands", about: UnlockTargets.Adventure),
            Poster("bargains", LoginInfoParam.SelectScene.LimitedShop),
        ];

        JSON_LoginInfoParam Poster(string name, LoginInfoParam.SelectScene scene = default, string shows = "", string movie = "", UnlockTargets about = UnlockTargets.LimitedShop) => new()
        {
            iname = "LI_" + Id(name), path = "Posters/" + name, url = "?id=" + name, movie = movie, scene = (int)scene, sval = shows, priority = 1, draw_count = 1,
            conditions = (int)LoginInfoParam.DispConditions.PlayerLvMore, conditions_value = Array.Find(Master.Unlock, door => door.iname == about.ToString())!.lv,
        };
    }
}
