/*
 * Returns playlists as the answer to adding to one.
 */
namespace VIDA;

public partial class ReqJukeBoxPlaylistAdd
{
    public partial class Response
    {
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
