/*
 * Compares the messages that ErrorStrings builds with their exact text. Each row of Texts pairs a
 * finished message with the expected one, and the single theory below only compares the two.
 */
namespace Fivelane.Tests;

public class ErrorStringsTests
{
    /// <summary>
    /// The limit of IndexOutOfRange is exclusive, so 5 is told as "0 to 4", while the 4 of
    /// ValueOutOfRange is itself allowed. ValueNull takes names and values in turn and tells the
    /// first null, here "two". Vectors are rounded to one decimal, and WithArticle gives "an" to a
    /// small vowel but not to a capital one.
    /// </summary>
    public static TheoryData<string, string> Texts => new()
    {
        { ErrorStrings.IndexOutOfRange(7, "row", 0, 5), "Error OOR - recieved an 'row' index with an invalid value of 7(outside range of 0 to 4)" },
        { ErrorStrings.IndexOutOfRange(7, 5), "Error OOR - recieved an index with an invalid value of 7(outside range of 0 to 4)" },
        { ErrorStrings.FunctionNotInitialized("isLast", "SequenceSet"),
            "Error NIN - attempt to call function 'isLast.SequenceSet' befores it was full initialized" },
        { ErrorStrings.FunctionNotOverriden("ShowEntry", "Frames Parent Class"),
            "Error NOR - the function 'Frames Parent Class.ShowEntry' was NOT overriden by a subclass as expected" },
        { ErrorStrings.UnexpectedDuplicate(1.5f, "a", "b", 0),
            "Error DUP - a duplicate 'a' value of 1.5 was found under 'b' at index 0  (variable type: Single)" },
        { ErrorStrings.ValueOutOfRange(9, "n", 4),
            "Error OOR - recieved a 'n' with a value of 9 out the expected range of 0 to 4  (variable type: Int32)" },
        { ErrorStrings.ValueUnexpected(new Vector3(1, 2.25f, 3), "v"),
            "Error EXV - recieved unexpected value for 'v' of '(1.0, 2.3, 3.0)'  (variable type: Vector3)" },
        { ErrorStrings.ValueNull("x", "one", null, "two", "p"), "Error NUL - recieved null String-type variable named 'two' under parent named 'p'" },
        { ErrorStrings.UnableToFind<Camera>("eye", 2, 3, "head"), "Error UFD - found 3 instead of 2 Camera/s under 'head' using search-name 'eye'" },
        { ErrorStrings.NoComponentFound<Camera>(null),
            "Error UFC - unable to find a Camera Component under Stagepiece - because the Stagepiece was null!" },
        { ErrorStrings.WithArticle("apple") + ErrorStrings.WithArticle("Apple"), "an applea Apple" },
    };

    /// <summary>
    /// Texts must match letter for letter, spelling included, so a message and its row here change
    /// together.
    /// </summary>
    [Theory, MemberData(nameof(Texts))]
    public void Faults_are_put_into_words(string actual, string expected) => Assert.Equal(expected, actual);
}
