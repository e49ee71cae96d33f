/*
 * Returns playlists as the answer to deleting from one.
 */
namespace VIDA;

public partial class ReqJukeBoxPlaylistDel
{
    public partial class Response
    {
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
