/*
 * Answers the jukebox request with bgms and the playlists.
 */
namespace VIDA;

public partial class ReqJukeBox
{
    public partial class Response
    {
        public string[] bgms;
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
