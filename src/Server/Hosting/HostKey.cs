using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Server.Hosting;

/// <summary>
/// What proves to friends that they have reached this player's game, and the word that they have to know. Both come from one file, which is made
/// once, so that a line holds for good. Without the file the next start makes another, and the old line opens nothing any more.
/// </summary>
public sealed class HostKey : IDisposable
{
    private readonly byte[] word;

    private HostKey(byte[] file)
    {
        Certificate = X509CertificateLoader.LoadPkcs12(file, null);
        word = HMACSHA256.HashData(file, "invitation"u8)[..16]; // the file holds the secret key, so nobody else can work it out
    }

    internal X509Certificate2 Certificate { get; }

    internal byte[] Word => Encoding.ASCII.GetBytes(Convert.ToHexStringLower(word));

    /// <exception cref="NoWayException">It can't be read or made.</exception>
    public static HostKey In(string folder)
    {
        string file = Path.Combine(folder, "friends.pfx");
        bool exists = File.Exists(file);
        try
        {
            if (!exists) Make(file);
            return new HostKey(File.ReadAllBytes(file));
        }
        catch (CryptographicException e)
        {
            throw new NoWayException(exists
                ? $"The key for your friends can’t be read. Delete {file}, try again, and send them the new line."
                : $"This computer can’t make the key that your friends need, so your game can’t be open to them. Start it without “host”. {e.Message}", e);
        }
    }

    public Invitation Invite(string host, int port) => new(host, port, SHA256.HashData(Certificate.RawData), word);

    public void Dispose() => Certificate.Dispose();

    private static void Make(string file)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Tessaril", key, HashAlgorithmName.SHA256);
        // Friends know it by its fingerprint, so neither name nor date matters.
        using var made = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(1000));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(file + ".new"); // what was left there would keep its rights
        using (var fresh = new FileStream(file + ".new", options)) fresh.Write(made.Export(X509ContentType.Pkcs12));
        File.Move(file + ".new", file);
    }
}
