using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Server.Hosting;

/// <summary>
/// What proves to friends that they have reached this player's game, and the word that they have to know. Both come from one file, which is made
/// once, so that a line holds for good. Whoever deletes it gets another word, and the old line opens nothing any more. The certificate stays, by
/// which friends' games know where their crews are: it also lies in a second file.
/// </summary>
public sealed class HostKey : IDisposable
{
    private readonly byte[] word;

    private HostKey(byte[] file)
    {
        Certificate = X509CertificateLoader.LoadPkcs12(file, null, X509KeyStorageFlags.Exportable);
        word = HMACSHA256.HashData(file, "invitation"u8)[..16]; // the file holds the secret key, so nobody else can work it out
    }

    internal X509Certificate2 Certificate { get; }

    internal byte[] Word => Encoding.ASCII.GetBytes(Convert.ToHexStringLower(word));

    /// <exception cref="NoWayException">It can't be read or made.</exception>
    public static HostKey In(string folder)
    {
        string file = Path.Combine(folder, "friends.pfx"), second = Path.Combine(folder, "host.pfx");
        bool exists = File.Exists(file);
        try
        {
            byte[] bytes = Sound(file) ?? Renew(second, exists) ?? (exists ? File.ReadAllBytes(file) : Make());
            var key = new HostKey(bytes);
            foreach (string place in (string[])[file, second])
                if (!File.Exists(place) || !File.ReadAllBytes(place).AsSpan().SequenceEqual(bytes)) Write(place, bytes);
            return key;
        }
        catch (CryptographicException e)
        {
            throw exists ? new NoWayException("HOST_KEY_DAMAGED", e, file) : new NoWayException("HOST_NO_KEY", e, e.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new NoWayException("HOST_NO_KEY", e, e.Message);
        }
    }

    public Invitation Invite(string host, int port) => new(host, port, SHA256.HashData(Certificate.RawData), word);

    public void Dispose() => Certificate.Dispose();

    private static byte[]? Sound(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            byte[] bytes = File.ReadAllBytes(file);
            new HostKey(bytes).Dispose();
            return bytes;
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    /// <summary>What the second file knows: all of it if the first was damaged, so that the line holds. If it was deleted, the word is another one.</summary>
    private static byte[]? Renew(string second, bool wasDamaged)
    {
        byte[]? bytes = Sound(second);
        if (bytes is null || wasDamaged) return bytes;
        using var known = new HostKey(bytes);
        return known.Certificate.Export(X509ContentType.Pkcs12); // each time with other salt, and the word comes from the whole file
    }

    private static byte[] Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Tessaril", key, HashAlgorithmName.SHA256);
        // Friends know it by its fingerprint, so neither name nor date matters.
        using var made = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(1000));
        return made.Export(X509ContentType.Pkcs12);
    }

    private static void Write(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(file + ".new"); // what was left there would keep its rights
        using (var fresh = new FileStream(file + ".new", options)) fresh.Write(bytes);
        File.Move(file + ".new", file, overwrite: true);
    }
}
