/*
 * Carries the play lists that come back from an add.
 */
namespace VIDA;

public partial class ReqJukeBoxPlaylistAdd
{
    [Wire]
    public partial class Response
    {
        public JukeBoxWindow.ResPlayList[] playlists;
    }
}
