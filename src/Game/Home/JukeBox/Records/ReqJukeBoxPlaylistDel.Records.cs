/*
 * Carries the play lists that come back from a delete.
 */
namespace VIDA;

public partial class ReqJukeBoxPlaylistDel
{
    [Wire]
    public partial class Response
    {
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
