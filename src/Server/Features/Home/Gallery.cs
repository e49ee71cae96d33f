using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>What the player has collected, and the music that the story has brought him.</summary>
internal static class Gallery
{
    [Answers("gallery/item")]
    public static object Obtained(Call call)
    {
        var asked = call.Read<ReqGalleryItem.RequestParam>();
        var player = call.Player;
        var held = asked.itype switch
        {
            GalleryItemType.ITEM => player.Items.All.Select(static item => item.iname).Concat(player.Runes.All.Select(Runes.ItemOf)),
            GalleryItemType.ARTIFACT => player.Artifacts.All.Select(static gear => gear.iname),
            GalleryItemType.CONCEPTCARD => player.Cards.All.Select(static card => card.iname).Concat(player.CardMaterials.All.Select(static stack => stack.iname)),
            _ => throw new GameError(EErrCode.IllegalParam),
        };
        return new ReqGalleryItem.Response { items = [.. (asked.inames ?? []).Intersect(held.Concat(player.Collection.Now.Gone))] };
    }

    /// <summary>Which scenes are loved tells whoever writes the next ones.</summary>
    [Answers("story/scene/count")]
    public static void CountScene(Call call)
    {
        string quest = call.Text("iname") ?? "";
        if (call.Player.Quests.Find(quest) is null) return;
        var watched = call.Player.Collection.Change().Watched;
        watched[quest] = watched.GetValueOrDefault(quest) + 1;
    }

    /// <summary>An artifact, a card or a rune that the player parts with stays in the gallery.</summary>
    public static void Remember(Call call, string iname)
    {
        if (!call.Player.Collection.Now.Gone.Contains(iname)) call.Player.Collection.Change().Gone.Add(iname);
    }

    [Answers("gallery/jukebox")]
    public static object Music(Call call) => new ReqJukeBox.Response { bgms = OpenMusic(call), playlists = PlayLists(call) };

    [Answers("gallery/jukebox/add")]
    public static object Add(Call call)
    {
        var list = call.Player.Collection.Change().PlayList;
        foreach (string piece in call.Read<Pieces>().bgms ?? [])
        {
            Call.Check(OpenMusic(call).Contains(piece), EErrCode.Gallery_JukeBox_NotHaveBgm);
            Call.Check(!list.Contains(piece), EErrCode.Gallery_JukeBox_AlreadyAddPlayList);
            list.Add(piece);
        }
        return new ReqJukeBoxPlaylistAdd.Response { playlists = PlayLists(call) };
    }

    [Answers("gallery/jukebox/delete")]
    public static object Remove(Call call)
    {
        foreach (string piece in call.Read<Pieces>().bgms ?? [])
            Call.Check(call.Player.Collection.Change().PlayList.Remove(piece), EErrCode.Gallery_JukeBox_NotInPlayList);
        return new ReqJukeBoxPlaylistDel.Response { playlists = PlayLists(call) };
    }

    /// <summary>A piece opens when all its quests are cleared, or all those of its chapters.</summary>
    public static string[] OpenMusic(Call call)
    {
        return [.. Tables.World.Master.JukeBox.Where(piece => piece.default_unlock != 0 || QuestsOf(piece).All(IsCleared)).Select(static piece => piece.iname)];

        bool IsCleared(string quest) => call.Player.Quests.Find(quest) is { t: (int)QuestStates.Cleared };

        static IEnumerable<string> QuestsOf(JSON_JukeBoxParam piece) => piece.range_unit == (int)JukeBoxParam.eUnlockType.AREA
            ? Tables.World.Quests.quests.Where(quest => piece.quests.Contains(quest.area)).Select(static quest => quest.iname)
            : piece.quests;
    }

    private static JukeBoxWindow.ResPlayList[] PlayLists(Call call) => [new() { bgm_list = [.. call.Player.Collection.Now.PlayList] }];

    private sealed record Pieces(string[]? bgms);
}
