using System.Xml;
using System.Xml.Linq;

namespace Fivelane.Engine;

/// <summary>An element of an XML text. Document type definitions are refused: they could make the reader fetch or swell.</summary>
public sealed class Xml
{
    static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    readonly XElement element;

    Xml(XElement element) => this.element = element;

    public string Name => element.Name.LocalName;

    /// <summary>All text within, that of deeper elements too.</summary>
    public string Text => element.Value;

    /// <summary>The document's first element.</summary>
    /// <exception cref="FormatException">The text is not well-formed, or brings a document type definition.</exception>
    public static Xml Parse(string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text), settings);
            return new Xml(XElement.Load(reader));
        }
        catch (XmlException e) { throw new FormatException(e.Message, e); }
    }

    /// <summary>Elements below this one by path, "a/b", in the order of the text.</summary>
    public IEnumerable<Xml> All(string path)
    {
        IEnumerable<XElement> found = [element];
        foreach (string name in path.Split('/')) found = found.Elements().Where(e => e.Name.LocalName == name);
        return found.Select(e => new Xml(e));
    }

    /// <summary>The first element at the path, or null.</summary>
    public Xml? First(string path) => All(path).FirstOrDefault();
}
